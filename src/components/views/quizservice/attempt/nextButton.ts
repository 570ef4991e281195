import { choiceOf, isAllQuestionAnswered } from '@/components/views/quizservice/store/questions';
import type { QuizState } from '@/components/views/quizservice/store/QuizStore';
import { texts } from '@/language/texts';

import { revealRulesOf } from './revealRules';

/** "submit" saves what is unsaved first; "confirm" asks before a submission with questions open. */
export type NextStep = 'move' | 'save' | 'explain' | 'submit' | 'confirm' | 'result';

/** What a press on Next does. */
export function nextStepOf(state: QuizState): NextStep {
  const { questions, selectedQuestion, isLastQuestion, isSaved, canShowSubmit, isShowExplanation } =
    state.questionViewState;
  const { isRevealAnswer, isRevealCorrectness, isRevealType } = revealRulesOf(state);
  const explainOrMove = isSaved && !isShowExplanation && !isRevealCorrectness ? 'explain' : 'move';
  const finish = isAllQuestionAnswered(questions, selectedQuestion) ? 'submit' : 'confirm';

  if (state.quizBaseState.isReviewQuestions) {
    if (isLastQuestion && (isShowExplanation || isRevealCorrectness)) return 'result';
    return isLastQuestion || isRevealAnswer ? explainOrMove : 'move';
  }
  if (!isRevealType) {
    if (canShowSubmit && isLastQuestion) return finish;
    return selectedQuestion ? 'save' : 'move';
  }
  if (!canShowSubmit) return explainOrMove;
  if (isShowExplanation) return isLastQuestion ? 'submit' : 'move';
  if (isSaved) return isLastQuestion ? finish : 'move';
  // Without an explanation to wait for, the last answer ends the attempt.
  return isLastQuestion && !isRevealAnswer ? 'submit' : 'save';
}

export function nextButtonLabelOf(state: QuizState) {
  const { canShowSubmit, isShowExplanation } = state.questionViewState;
  const { isRevealAnswer, isRevealCorrectness } = revealRulesOf(state);
  const { common, quizRevamp } = texts();
  if (canShowSubmit && !state.quizBaseState.isReviewQuestions) return common.submit;
  return isRevealAnswer && !isRevealCorrectness && !isShowExplanation
    ? quizRevamp.seeExplanation
    : common.next;
}

/** Where answers are revealed on the way, no question can be skipped. */
export const isSwipingAllowed = (state: QuizState) =>
  state.quizBaseState.isReviewQuestions || !revealRulesOf(state).isRevealType;

export const isNextDisabled = (state: QuizState) =>
  !isSwipingAllowed(state) && !choiceOf(state.questionViewState.activeQuestion).length;
