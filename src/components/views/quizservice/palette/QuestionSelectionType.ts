import { ON_VERDICT_COLOR, type QuizColors } from '@/components/views/quizservice/look/quizColors';
import type { QuizServiceQuestion } from '@/components/views/quizservice/records';
import { choiceOf, isSameChoice } from '@/components/views/quizservice/store/questions';
import { texts } from '@/language/texts';

export const QuestionSelectionType = {
  UnAttempted: 1,
  Attempted: 2,
  Current: 3,
  Correct: 4,
  Wrong: 5,
} as const;
export type QuestionSelectionType = (typeof QuestionSelectionType)[keyof typeof QuestionSelectionType];

const { UnAttempted, Attempted, Current, Correct, Wrong } = QuestionSelectionType;

export const hasVerdicts = ({ answers }: QuizServiceQuestion) =>
  answers.some(({ isCorrect }) => typeof isCorrect === 'boolean');

/** Of a question that isn't the current one. */
export function selectionTypeOf(question: QuizServiceQuestion, isRevealType: boolean): QuestionSelectionType {
  const chosen = choiceOf(question);
  if (chosen.length === 0) return UnAttempted;
  if (!isRevealType || !hasVerdicts(question)) return Attempted;
  const right = question.answers.filter(({ isCorrect }) => isCorrect).map(({ optionNumber }) => optionNumber);
  return isSameChoice(chosen, right) ? Correct : Wrong;
}

export function getQuestionSelectionColor(type: QuestionSelectionType, colors: QuizColors) {
  const filled = (color: string, textColor: string) => ({
    backgroundColor: color,
    borderColor: color,
    textColor,
  });
  return {
    [UnAttempted]: {
      ...filled(colors.background, colors.textColor),
      borderColor: colors.secondaryBorderColor,
    },
    [Attempted]: filled(colors.attemptedColor, colors.textColor),
    [Current]: filled(colors.buttonBackground, colors.buttonText),
    [Correct]: filled(colors.correctSelectionColor, ON_VERDICT_COLOR),
    [Wrong]: filled(colors.wrongSelectionColor, ON_VERDICT_COLOR),
  }[type];
}

export function selectionNameOf(type: QuestionSelectionType) {
  const { unattempted, attempted, current, correct, result } = texts().quizRevamp;
  return {
    [UnAttempted]: unattempted,
    [Attempted]: attempted,
    [Current]: current,
    [Correct]: correct,
    [Wrong]: result.wrong,
  }[type];
}
