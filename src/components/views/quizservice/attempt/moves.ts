import { questionViewSliceActions } from '@/components/views/quizservice/store/questionViewSlice';
import { quizBaseSliceActions, ViewType } from '@/components/views/quizservice/store/quizBaseSlice';
import type { QuizStore } from '@/components/views/quizservice/store/QuizStore';
import { triggerHapticFeedback } from '@/platform/device/triggerHapticFeedback';

import { areOptionsClosed, revealRulesOf } from './revealRules';
import { saveOpenChoice } from './saving';

const { toggleIsShowExplanation, updateActiveQuestionId, updateSelectedOption } = questionViewSliceActions;
const { toggleIsReviewQuestions, updateViewType } = quizBaseSliceActions;

/** Only the active question takes a choice, not a neighbour that shows at the edge. */
export function selectOption({ getState, dispatch }: QuizStore, questionId: string, optionNumber: number) {
  const { activeQuestion } = getState().questionViewState;
  if (activeQuestion?.questionId !== questionId || areOptionsClosed(getState())) return;
  dispatch(updateSelectedOption({ questionItem: activeQuestion, optionNumber }));
}

/**
 * Every move ends here, by swipe, button or palette. The question is active at once and the carousel follows,
 * so that a choice made while it still moves belongs to the new question.
 */
export function goToQuestion(store: QuizStore, questionId: string) {
  if (questionId === store.getState().questionViewState.activeQuestionId) return;
  triggerHapticFeedback();
  saveOpenChoice(store);
  activateQuestion(store, questionId);
}

export function goToIndex(store: QuizStore, index: number) {
  const question = store.getState().questionViewState.questions[index];
  if (question) goToQuestion(store, question.questionId);
}

/** Without an id, the first one. */
export function activateQuestion({ getState, dispatch }: QuizStore, currentQuestionId?: string) {
  const { isRevealAnswer, isRevealCorrectness } = revealRulesOf(getState());
  if (getState().questionViewState.isShowExplanation) dispatch(toggleIsShowExplanation(false));
  dispatch(updateActiveQuestionId({ currentQuestionId, isRevealAnswer, isRevealCorrectness }));
}

export function showResult({ dispatch }: QuizStore) {
  dispatch(updateViewType(ViewType.ResultView));
  dispatch(toggleIsShowExplanation(false));
}

export function startReview(store: QuizStore) {
  store.dispatch(toggleIsReviewQuestions(true));
  activateQuestion(store);
  store.dispatch(updateViewType(ViewType.QuestionsView));
}

export function startReAttempt({ dispatch }: QuizStore) {
  dispatch(updateViewType(ViewType.InstructionView));
}
