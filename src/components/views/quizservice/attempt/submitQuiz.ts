import { QuizRevampService } from '@/components/views/quizservice/QuizRevampService';
import { mainScoreOf } from '@/components/views/quizservice/records';
import { questionViewSliceActions } from '@/components/views/quizservice/store/questionViewSlice';
import { quizBaseSliceActions, ViewType } from '@/components/views/quizservice/store/quizBaseSlice';
import type { QuizStore } from '@/components/views/quizservice/store/QuizStore';
import { emptyFn } from '@/core/base/emptyFn';

import { showResult } from './moves';
import { forgetQuizSessionId } from './quizSessionId';
import { sendUnconfirmed, writePendingChoice } from './saving';

const { dropPendingChoice, toggleIsSubmitting, updateSubmitAllResponse } = questionViewSliceActions;

interface Submission {
  /** The choice on the open question is then too late, and answers that can't be saved don't hold it up. */
  isTimeUp?: boolean;
  /** Called once the store holds the result. */
  onComplete: () => void;
}

/** Saves what the service hasn't confirmed, submits, and shows the result. Tells whether it got there. */
export function submitQuiz(store: QuizStore, { isTimeUp, onComplete }: Submission): Promise<boolean> {
  const { getState, dispatch } = store;
  if (isTimeUp) dispatch(dropPendingChoice());
  else writePendingChoice(store);
  dispatch(toggleIsSubmitting(true));

  return store.inTurn(async () => {
    try {
      // The time may run out while the learner's own submission is under way.
      if (getState().quizBaseState.viewType === ViewType.ResultView) return true;
      dispatch(toggleIsSubmitting(true));
      const isAllSaved = await sendUnconfirmed(store);
      if (!isAllSaved && !isTimeUp) return false;

      const { participantRoomId, quizId, quizSettings } = getState().quizBaseState;
      const result = await QuizRevampService.submitAll(participantRoomId, quizId).catch(() => undefined);
      if (!result?.isSuccess) return false;

      const isComplete = !quizSettings.markCompletionOnPassing || mainScoreOf(result)?.isPassed === true;
      dispatch(updateSubmitAllResponse(result));
      dispatch(quizBaseSliceActions.updateIsMarkAsComplete(isComplete));
      showResult(store);
      onComplete();
      await forgetQuizSessionId().catch(emptyFn);
      return true;
    } finally {
      dispatch(toggleIsSubmitting(false));
    }
  });
}
