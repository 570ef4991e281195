import { memo, useEffect, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BarcodeScannerCamera } from '@/components/camera/BarcodeScannerCamera';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { useNativeDriver } from '@/components/motion/viewAnimations';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { texts } from '@/language/texts';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { QuizTerminatedView } from './QuizTerminatedView';
import { type Outcome, useProctoring } from './useProctoring';

interface Props {
  quizId: number;
  /** While a submission is under way nobody watches, and leaving the app ends nothing. */
  isStopped?: boolean;
  /** The attempt has been ended: the moment to close whatever is open over it. */
  onAwayTooLong: () => void;
  /** The camera was refused, or the learner has read that the attempt was ended. */
  onLeave: () => void;
}

/** iOS shows no dialogue while another is still closing. */
const IOS_DIALOGUE_DELAY_MS = 750;
const PULSE_MS = 650;

/** The camera's badge over a proctored attempt, and the dialogue for a learner who left it. */
export const LearnerCameraView = memo(function LearnerCameraView({
  quizId,
  isStopped,
  onAwayTooLong,
  onLeave,
}: Props) {
  const dialogue = useRef<ModalHandle>(null);
  const [isTerminated, setIsTerminated] = useState(false);

  useEffect(() => {
    if (!isTerminated) return;
    const timer = setTimeout(
      () => dialogue.current?.open(),
      PlatformUtils.isiOS() ? IOS_DIALOGUE_DELAY_MS : 0,
    );
    return () => clearTimeout(timer);
  }, [isTerminated]);

  function terminate() {
    onAwayTooLong();
    setIsTerminated(true);
  }

  return (
    <>
      {!isStopped && !isTerminated && <Badge quizId={quizId} onAwayTooLong={terminate} onLeave={onLeave} />}
      <QuizTerminatedView ref={dialogue} onClose={onLeave} />
    </>
  );
});

function Badge({ quizId, onAwayTooLong, onLeave }: Props) {
  const { top, right } = useSafeAreaInsets();
  const { phase, outcome, camera } = useProctoring(quizId, onAwayTooLong);
  if (phase === 'away') return null;
  const color = COLORS[outcome];

  return (
    <View
      accessible
      role="img"
      aria-label={texts().activity.quiz.proctoredPromptTitle}
      testID="cameraBadge"
      style={[styles.badge, { top: top + 1, end: right || 10, backgroundColor: color }]}
    >
      <View style={styles.ring}>
        {phase !== 'failed' && (
          <BarcodeScannerCamera
            {...camera}
            type="front"
            ratio="1:1"
            mirrorImage
            cameraStyle={styles.preview}
            onClose={onLeave}
          />
        )}
      </View>
      <StatusDot color={color} isPulsing={phase === 'capturing'} />
    </View>
  );
}

function StatusDot({ color, isPulsing }: { color: string; isPulsing: boolean }) {
  const [opacity] = useState(() => new Animated.Value(1));

  useEffect(() => {
    if (!isPulsing) return opacity.setValue(1);
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: PULSE_MS, useNativeDriver });
    const pulse = Animated.loop(Animated.sequence([fade(0), fade(1)]));
    pulse.start();
    return () => pulse.stop();
  }, [isPulsing, opacity]);

  return <Animated.View style={[styles.dot, { opacity, backgroundColor: color }]} />;
}

const { Theme } = CurrentTheme;
const COLORS: Record<Outcome, string> = {
  clean: Theme.SUCCESS,
  issue: Theme.ALERT,
  unchecked: Theme.WARNING,
};
const circle = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });

const styles = AppStyleSheet.create({
  badge: { ...circle(44), position: 'absolute', zIndex: 10, padding: 2 },
  ring: { ...circle(40), borderWidth: 2, borderColor: Theme.WHITE, backgroundColor: Theme.GREY5 },
  preview: { borderRadius: 18 },
  dot: { ...circle(10), position: 'absolute', top: 1, end: 0, borderWidth: 1, borderColor: Theme.WHITE },
});
