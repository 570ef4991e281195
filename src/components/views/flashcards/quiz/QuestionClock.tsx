import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { CountDownTimer } from '@/components/timers/CountDownTimer';
import type { CountdownOptions } from '@/components/timers/useCountdown';
import type { FlashcardQuestionResponse } from '@/components/views/flashcards/FlashcardQuestionResponse';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props extends CountdownOptions {
  /** The open one. Another attempt has its own, and the full time again. */
  response: FlashcardQuestionResponse;
}

/** A bubble in the card's corner. Far from its card the deck doesn't draw it, and it goes on from where it stopped. */
export function QuestionClock({ response, ...options }: Props) {
  return (
    <CountDownTimer
      {...options}
      timeLeft={timesLeft.get(response)}
      // If the save at the end fails, the last second runs again when the learner is back at the card.
      onTick={(timeLeft) => timesLeft.set(response, Math.max(SECOND, timeLeft))}
      containerStyle={styles.clock}
    />
  );
}

const SECOND = 1000;
const timesLeft = new WeakMap<FlashcardQuestionResponse, number>();

const styles = AppStyleSheet.create({
  clock: {
    ...CommonStyles.shadowView,
    position: 'absolute',
    end: 20,
    bottom: 20,
    minWidth: 50,
    height: 50,
    borderRadius: 25,
    backgroundColor: CurrentTheme.Theme.WHITE,
    pointerEvents: 'none',
  },
});
