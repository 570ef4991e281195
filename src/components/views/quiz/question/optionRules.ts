import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';

export type OptionLook = 'plain' | 'chosen' | 'right' | 'wrong';

/** Options count from 1. */
export const letterOf = (optionNumber: number) => String.fromCharCode(64 + optionNumber);

interface OptionState {
  isChosen: boolean;
  isCorrect: boolean;
  isRevealing?: boolean;
  /** Only what the learner chose is marked: the right answer stays a secret. */
  isRevealCorrectnessOfOption?: boolean;
}

export function optionLook({
  isChosen,
  isCorrect,
  isRevealing,
  isRevealCorrectnessOfOption,
}: OptionState): OptionLook {
  if (!isRevealing) return isChosen ? 'chosen' : 'plain';
  if (isChosen) return isCorrect ? 'right' : 'wrong';
  return isCorrect && !isRevealCorrectnessOfOption ? 'right' : 'plain';
}

export function answerStatusText(isRight: boolean, answers: number[]) {
  const { activity, common } = texts();
  if (isRight) return activity.quiz.correctAnswer;
  if (answers.length === 0) return activity.quiz.allWrong;

  const letters = [...answers].sort((one, other) => one - other).map(letterOf);
  const answerString = letters.join(',').replace(/,(?=[^,]*$)/, () => ` ${common.and} `);
  return stringTemplateParser(activity.quiz.answerWas, { answerString });
}
