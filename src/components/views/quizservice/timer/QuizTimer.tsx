import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { ProgressIndicator, ProgressIndicatorType } from '@/components/progress/ProgressIndicator';
import { useCountdown } from '@/components/timers/useCountdown';
import { closeQuizOverlays } from '@/components/views/quizservice/look/quizOverlays';
import { QuizText } from '@/components/views/quizservice/look/QuizText';
import { useQuizSound } from '@/components/views/quizservice/look/useQuizSound';
import { useQuizTheme } from '@/components/views/quizservice/look/useQuizTheme';

import { calculateTimerProgress, formatTime } from './quizTime';
import { type TimeUpActions, TimeUpAlert } from './TimeUpAlert';

const BEEP_AT_SECONDS = 10;

interface Props extends TimeUpActions {
  /** Read once, when the timer first shows. */
  remainingTimeInSeconds: number;
  totalLimitInSeconds: number;
}

/** A little stopwatch with the time left. It beeps once near the end, and at 0 asks for the submission. */
export function QuizTimer({ remainingTimeInSeconds, totalLimitInSeconds, ...actions }: Props) {
  const { colors } = useQuizTheme();
  const { remainingDuration } = useCountdown({
    countDownDuration: remainingTimeInSeconds * 1000,
    onCountDownComplete: closeQuizOverlays,
  });
  const seconds = Math.ceil(remainingDuration / 1000);

  const { playAudio } = useQuizSound('beep');
  const isNearTheEnd = seconds <= BEEP_AT_SECONDS;
  useEffect(() => {
    if (isNearTheEnd) playAudio();
  }, [isNearTheEnd, playAudio]);

  return (
    <View role="timer" testID="quizTimer" style={styles.row}>
      <View aria-hidden style={styles.watch}>
        <View style={[styles.crown, { backgroundColor: colors.background }]} />
        <ProgressIndicator
          type={ProgressIndicatorType.PIE}
          size={20}
          progress={100 - calculateTimerProgress(seconds, totalLimitInSeconds)}
          filledColor={colors.background}
          unfilledColor={colors.progressColor}
        />
      </View>
      <QuizText style={styles.time}>{formatTime(seconds)}</QuizText>
      <TimeUpAlert isOpen={seconds === 0} {...actions} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  watch: { alignItems: 'center', gap: 1, marginBottom: 4 },
  crown: { width: 8, height: 3, borderRadius: 1.5 },
  time: { fontVariant: ['tabular-nums'] },
});
