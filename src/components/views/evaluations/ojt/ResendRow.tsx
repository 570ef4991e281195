import { useState } from 'react';
import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { CountDownTimer } from '@/components/timers/CountDownTimer';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { brandOn, visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

const RESEND_WAIT_MS = 30_000;

/** Offers another code after a while, and again a while after each one that went out. */
export function ResendRow({ onResend }: { onResend: () => Promise<boolean> }) {
  const [state, setState] = useState<'counting' | 'ready' | 'sending'>('counting');
  const { login, common, ojt } = texts();

  async function resend() {
    setState('sending');
    setState((await onResend()) ? 'counting' : 'ready');
  }

  return (
    <View style={styles.row}>
      {state === 'counting' ? (
        <>
          <AppText>{`${login.resendOtp} ${common.inText}`}</AppText>
          <CountDownTimer
            countDownDuration={RESEND_WAIT_MS}
            canEnableColorThreshold={false}
            textType={TextType.BOLD}
            texStyle={styles.time}
            onCountDownComplete={() => setState('ready')}
          />
        </>
      ) : (
        <>
          <AppText>{ojt.didNotReceiveOtp}</AppText>
          <AppTouchable
            touchableNeutral
            disabled={state === 'sending'}
            style={[styles.link, state === 'sending' && styles.sending]}
            onPress={() => void resend()}
          >
            <AppText type={TextType.BOLD} style={styles.linkText}>
              {login.resendOtp}
            </AppText>
          </AppTouchable>
        </>
      )}
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  // Keeps its height in every state, so that nothing below it moves.
  row: {
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 4,
  },
  link: { minHeight: TOUCH_TARGET, justifyContent: 'center' },
  time: { color: visibleOn(Theme.BACKGROUNDCOLOR, Theme.ALERT) },
  linkText: { color: brandOn(Theme.BACKGROUNDCOLOR) },
  sending: { opacity: 0.5 },
});
