import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { ChoiceButtons } from '@/components/dialogs/ChoiceButtons';
import { ModalBox, type ModalRef } from '@/components/dialogs/ModalBox';
import { Glyph } from '@/components/images/Glyph';
import { LottieAnimations } from '@/components/motion/animations';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppConfig } from '@/core/AppConfig';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { FileUtils } from '@/core/FileUtils';
import { Utils } from '@/core/Utils';
import { texts } from '@/language/texts';
import { useIsScreenInFront } from '@/platform/app/useIsScreenInFront';
import { Lottie } from '@/platform/motion/Lottie';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { useRecording } from '../recorder/useRecording';
import { notPicked, type PickOutcome } from './FilePickerResult';

/** Often enough for every second to show. */
const TICK_MS = 250;

interface Props {
  ref: ModalRef;
  audioPath: string;
  /** Otherwise it reports once it is gone, when the owner may open a sheet of its own. */
  reportsAtOnce?: boolean;
  onFileStatusChange: (outcome: PickOutcome) => void;
}

/** Records without a time limit. Only its buttons close it: a stray tap must not cost a recording. */
export function AudioRecordingModal({ ref, audioPath, reportsAtOnce, onFileStatusChange }: Props) {
  const unreported = useRef<PickOutcome>(undefined);

  function report() {
    const outcome = unreported.current;
    unreported.current = undefined;
    if (outcome) onFileStatusChange(outcome);
  }

  function finish(outcome: PickOutcome) {
    unreported.current = outcome;
    ref.current?.close();
    if (reportsAtOnce) report();
  }

  return (
    <ModalBox
      ref={ref}
      position="bottom"
      backButtonClose={false}
      backdropPressToClose={false}
      accessibilityLabel={texts().common.audioText}
      style={styles.sheet}
      onClosed={report}
    >
      <RecordingControls audioPath={audioPath} onEnd={finish} />
    </ModalBox>
  );
}

function RecordingControls({
  audioPath,
  onEnd,
}: {
  audioPath: string;
  onEnd: (outcome: PickOutcome) => void;
}) {
  const recording = useRecording();
  const [isRecording, setIsRecording] = useState(false);
  const hasEnded = useRef(false);
  const { common, module } = texts();

  function end(conclude: () => Promise<PickOutcome>) {
    if (hasEnded.current) return;
    hasEnded.current = true;
    void conclude().then(onEnd, (error: unknown) => onEnd(notPicked(error, null)));
  }

  function start() {
    if (hasEnded.current) return;
    setIsRecording(true);
    recording.start(audioPath).catch((error: unknown) => end(async () => notPicked(error, null)));
  }

  const done = useLatestCallback(() =>
    end(async () => {
      await recording.stop();
      const fileName = FileUtils.getFileNameFromPath(audioPath);
      return { response: { uri: audioPath, fileName, type: AppConfig.getFileMimeType(fileName) } };
    }),
  );

  // Beneath another screen it would go on listening, and no video would play there.
  const isInFront = useIsScreenInFront();
  useEffect(() => {
    if (isRecording && !isInFront) done();
  }, [isRecording, isInFront, done]);

  const cancel = () => end(() => recording.discard().then(() => notPicked()));

  return (
    <>
      <View style={styles.gauge}>
        {isRecording ? (
          <Lottie source={LottieAnimations.RecordAnimation} autoPlay loop style={styles.sign} />
        ) : (
          <View style={[styles.sign, styles.badge]}>
            <Glyph name={AppImages.micSVG} size={30} color={brandOn(Theme.WHITE)} />
          </View>
        )}
        {/* Not the clock's time: a call halts the recording. */}
        <ElapsedTime getSeconds={recording.getSeconds} />
      </View>
      <ChoiceButtons
        textType={TextType.SEMIBOLD}
        negative={{ title: module.cancelText, onPress: cancel }}
        positive={
          isRecording ? { title: common.doneText, onPress: done } : { title: common.start, onPress: start }
        }
      />
    </>
  );
}

function ElapsedTime({ getSeconds }: { getSeconds: () => number }) {
  const [seconds, setSeconds] = useState(0);
  useEffect(() => {
    const ticker = setInterval(() => setSeconds(Math.round(getSeconds())), TICK_MS);
    return () => clearInterval(ticker);
  }, [getSeconds]);

  return (
    <AppText role="timer" type={TextType.LBOLD} style={styles.time}>
      {Utils.formatToTimeString(1000 * seconds)}
    </AppText>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  sheet: { maxWidth: 500, minHeight: 200, gap: 16, padding: 24, paddingBottom: 20 },
  gauge: { alignItems: 'center', gap: 12 },
  sign: { width: 64, height: 64 },
  badge: { alignItems: 'center', justifyContent: 'center', borderRadius: 32, backgroundColor: Theme.GREY6 },
  time: { fontVariant: ['tabular-nums'] },
});
