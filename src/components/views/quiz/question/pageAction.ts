import type { QuizActivityItemProps } from './QuizActivityItemProps';

type PageAction = 'next' | 'submitAndNext' | 'submitAnswer' | 'submit' | 'submitRevealed' | 'showReport';

type Page = Omit<
  QuizActivityItemProps,
  'questionObject' | 'participantMultiAnswers' | 'selectionChange' | 'onSubmitQuiz'
>;

/** What the button at the foot of a question does, if there is one. */
export function pageAction(page: Page): PageAction | undefined {
  const isLast = page.questionIdentifier === page.totalNoOfQuestions - 1;
  const next = page.allowOnlyForwardNavigation && !page.isQuizCompleted ? 'submitAndNext' : 'next';

  if (page.isRevealing) {
    if (!isLast) return next;
    return page.canViewReport ? 'showReport' : 'submitRevealed';
  }
  if (!page.shouldRevealExplanationByQuestion) return isLast ? 'submit' : next;
  if (!page.isQuestionAnswered) return 'submitAnswer';
  return isLast ? undefined : next;
}
