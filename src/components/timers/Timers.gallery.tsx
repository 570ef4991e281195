import { useState } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { CountDownTimer } from './CountDownTimer';
import { Specimen } from '@/components/gallery/Specimen';
import { ProgressIndicator, ProgressIndicatorType } from '@/components/progress/ProgressIndicator';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { useCountdown } from './useCountdown';

export function TimersGallery() {
  const [isPaused, setIsPaused] = useState(false);
  const [canResend, setCanResend] = useState(false);

  return (
    <>
      <Specimen title="With time to spare, running out, over" layout="row">
        <CountDownTimer countDownDuration={6_000_000} />
        <CountDownTimer countDownDuration={90_000} appendText=" left" />
        <CountDownTimer countDownDuration={60_000} colorThreshold={100} />
        <CountDownTimer countDownDuration={0} />
      </Specimen>

      <Specimen title="Pausing" layout="row">
        <CountDownTimer countDownDuration={60_000} canPauseCountDown={isPaused} textType={TextType.XXLBOLD} />
        <AppButton
          buttonNeutral
          title={isPaused ? 'Resume' : 'Pause'}
          onPress={() => setIsPaused(!isPaused)}
        />
      </Specimen>

      <Specimen title="Holding an action back" layout="row">
        <AppButton
          buttonNeutral
          title="Resend code"
          disabled={!canResend}
          onPress={() => setCanResend(false)}
        />
        {!canResend && (
          <CountDownTimer
            countDownDuration={10_000}
            canEnableColorThreshold={false}
            onCountDownComplete={() => setCanResend(true)}
          />
        )}
      </Specimen>

      <Specimen title="The count-down in a drawing of one's own">
        <PieTimer />
      </Specimen>
    </>
  );
}

function PieTimer() {
  const { remainingDuration } = useCountdown({ countDownDuration: 20_000 });
  return (
    <View style={styles.pieTimer}>
      <ProgressIndicator
        type={ProgressIndicatorType.PIE}
        size={20}
        progress={100 - remainingDuration / 200}
      />
      <AppText>{`${remainingDuration / 1000} seconds`}</AppText>
    </View>
  );
}

const styles = AppStyleSheet.create({
  pieTimer: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
