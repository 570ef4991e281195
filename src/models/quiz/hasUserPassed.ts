import type { QuizQuestionAnswer } from './QuizQuestionAnswer';
import { QuizScoreBreakdown } from './QuizScoreBreakdown';
import type { QuizSettings } from './QuizSettings';

/** By the questions' stored marks. Without a pass mark everybody passes; without points nobody reaches one. */
export function hasUserPassed(questions: QuizQuestionAnswer[], quizSettings: QuizSettings) {
  if (quizSettings.passCriteria === '') return true;
  const score = new QuizScoreBreakdown(questions, quizSettings);
  return score.totalScore !== 0 && score.getPercentage() >= Number(quizSettings.passCriteria);
}
