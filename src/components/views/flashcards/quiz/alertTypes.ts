import type { FlashcardQuestionConfig } from '@/components/views/flashcards/FlashcardQuestionConfig';
import {
  ANSWER_STATE,
  type FlashcardQuestionResponse,
  reattemptsLeft,
} from '@/components/views/flashcards/FlashcardQuestionResponse';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

/** Each with the key of its text. */
export const ALERT_TYPES = {
  CORRECT_ANSWER: 'correctAnswerAlert',
  WRONG_ANSWER: 'wrongAnswerAlert',
  TIMED_OUT: 'timeOutAlert',
  REATTEMPT_QUIZ: 'lastAttemptAlert',
} as const;

export type AlertType = (typeof ALERT_TYPES)[keyof typeof ALERT_TYPES];

export function alertTypeOf(config: FlashcardQuestionConfig, response: FlashcardQuestionResponse): AlertType {
  if (response.answerState === ANSWER_STATE.TIMED_OUT) return ALERT_TYPES.TIMED_OUT;
  if (response.isCorrect) return ALERT_TYPES.CORRECT_ANSWER;
  return reattemptsLeft(config, response) > 0 ? ALERT_TYPES.REATTEMPT_QUIZ : ALERT_TYPES.WRONG_ANSWER;
}

export function getAlertTypeInfo(alertType: AlertType) {
  const { SUCCESS, ALERT } = CurrentTheme.Theme;
  const text = texts().activity.flashcard[alertType];
  return alertType === ALERT_TYPES.CORRECT_ANSWER
    ? { text, source: IllustrationNames.accomplishmentVIEW, color: SUCCESS }
    : { text, source: IllustrationNames.disappointmentVIEW, color: ALERT };
}
