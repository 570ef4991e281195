import type { QuizAnswerOption } from '@/components/views/quizservice/records';

export type OptionState = 'correct' | 'wrong' | 'selected' | 'plain';

/** A verdict that the service has sent stays unseen until the quiz's rules reveal it. */
export function optionStateOf(
  { isCorrect }: QuizAnswerOption,
  isSelected: boolean,
  showsVerdicts: boolean,
): OptionState {
  if (showsVerdicts && isCorrect) return 'correct';
  if (!isSelected) return 'plain';
  return showsVerdicts && isCorrect === false ? 'wrong' : 'selected';
}
