import { QuizRevampService } from '@/components/views/quizservice/QuizRevampService';
import { isCompletedBy, type SubmitAllResponse } from '@/components/views/quizservice/records';
import { questionViewSliceActions } from '@/components/views/quizservice/store/questionViewSlice';
import { quizBaseSliceActions, ViewType } from '@/components/views/quizservice/store/quizBaseSlice';
import type { QuizState, QuizStore } from '@/components/views/quizservice/store/QuizStore';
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
      const answer = isAllSaved || isTimeUp ? await sendSubmission(getState()) : undefined;
      // The session has ended. It goes out at the next sign-in, and the quiz then shows its result.
      if (answer === 'kept') return true;
      const result = answer ?? (await resultOnService(getState()));
      if (!result) return false;

      const { quizSettings } = getState().quizBaseState;
      dispatch(updateSubmitAllResponse(result));
      dispatch(quizBaseSliceActions.updateIsMarkAsComplete(isCompletedBy(result, quizSettings)));
      showResult(store);
      onComplete();
      await forgetQuizSessionId().catch(emptyFn);
      return true;
    } finally {
      dispatch(toggleIsSubmitting(false));
    }
  });
}

const sendSubmission = ({ quizBaseState }: QuizState) =>
  QuizRevampService.submitAll(quizBaseState).catch(emptyFn);

/**
 * A weak connection can lose the reply to a submission that has arrived. Then the service holds no open attempt, and a
 * result that wasn't there before.
 */
async function resultOnService({ quizBaseState, questionViewState }: QuizState) {
  const { quizId, sessionId } = quizBaseState;
  const status = await QuizRevampService.getProcessingStatus(quizId, sessionId).catch(emptyFn);
  if (!status?.lastQuizResult || status.isProcessing || status.isStarting) return;
  const isNew = scoresIn(status.lastQuizResult) !== scoresIn(questionViewState.submitAllResponse);
  return isNew ? status.lastQuizResult : undefined;
}

const scoresIn = ({ leftAttempts, summaryResult }: SubmitAllResponse) =>
  JSON.stringify([leftAttempts, summaryResult]);
