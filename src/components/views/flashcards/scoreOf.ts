import { type FlashcardPage, isAnswerable } from './FlashcardPage';
import { type FlashcardQuestionResponse, isAnswered } from './FlashcardQuestionResponse';

export interface Tally {
  count: number;
  points: number;
}

/** The figures of the score card. An optional question that is still open is neither right nor wrong. */
export function scoreOf(pages: FlashcardPage[]) {
  const questions = pages.filter(isAnswerable).map(({ question }) => question);
  const answered = questions.map(({ questionResponse }) => questionResponse).filter(isAnswered);
  const right = tally(answered.filter(({ isCorrect }) => isCorrect));
  const wrong = tally(answered.filter(({ isCorrect }) => !isCorrect));
  return {
    questions: questions.length,
    right,
    wrong,
    total: tally(answered).points,
    hasScore: questions.some(({ questionConfig }) => questionConfig.score || questionConfig.negativeScore),
    isGood: right.count >= wrong.count,
  };
}

function tally(responses: FlashcardQuestionResponse[]): Tally {
  const sum = responses.reduce((points, { score }) => points + score, 0);
  // 0.1 and 0.2 make 0.3.
  return { count: responses.length, points: Number(sum.toFixed(6)) };
}
