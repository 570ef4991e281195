import { QuizRevampService } from '@/components/views/quizservice/QuizRevampService';
import type { QuizServiceQuestion } from '@/components/views/quizservice/records';
import { choiceOf, isSameChoice } from '@/components/views/quizservice/store/questions';
import { questionViewSliceActions } from '@/components/views/quizservice/store/questionViewSlice';
import type { QuizStore } from '@/components/views/quizservice/store/QuizStore';
import { RequestError } from '@/core/http/RequestError';

import { revealRulesOf } from './revealRules';

const { forgetConfirmedChoice, updateAnswerSaveResponse, updateQuestionsUntilAutoSave } =
  questionViewSliceActions;

type SaveOutcome = 'saved' | 'failed' | 'unanswered';

/** From here on the pending choice counts as given, and no submission goes out without it. Gives its question. */
export function writePendingChoice({ getState, dispatch }: QuizStore) {
  const { selectedQuestion } = getState().questionViewState;
  if (selectedQuestion) dispatch(updateQuestionsUntilAutoSave(selectedQuestion));
  return selectedQuestion;
}

/** Saves the question as it is now, once the earlier saves are answered. Never rejects. */
export async function saveAnswer(store: QuizStore, question: QuizServiceQuestion) {
  const isSaved = (await store.inTurn(() => send(store, question))) === 'saved';
  // The connection works again, and the end of a timed quiz would be too late to make up for a failed save.
  // Not where saving reveals: there the learner decides when an answer is final.
  if (isSaved && !revealRulesOf(store.getState()).isRevealType)
    void store.inTurn(() => sendEach(store, hasFailed));
  return isSaved;
}

/** For a caller whose turn it is. Tells whether the service now holds every written choice. */
export const sendUnconfirmed = (store: QuizStore) => sendEach(store, isUnconfirmed);

/** As the learner leaves. Where saving reveals, only what they have sent already. Tells whether all of it is safe. */
export function saveWhatIsLeft(store: QuizStore) {
  const { isRevealType } = revealRulesOf(store.getState());
  if (!isRevealType) writePendingChoice(store);
  return store.inTurn(() => sendEach(store, isRevealType ? hasFailed : isUnconfirmed, true));
}

type NeedsSave = (question: QuizServiceQuestion, confirmed: number[] | undefined) => boolean;
const hasFailed: NeedsSave = (_question, confirmed) => !confirmed;
const isUnconfirmed: NeedsSave = (question, confirmed) =>
  !confirmed || !isSameChoice(confirmed, choiceOf(question));

async function sendEach(store: QuizStore, needsSave: NeedsSave, isLeaving?: boolean) {
  const { questions, confirmedChoices } = store.getState().questionViewState;
  let isAllSaved = true;
  for (const question of questions.filter((each) => needsSave(each, confirmedChoices[each.questionId]))) {
    const outcome = await send(store, question, isLeaving);
    // Each further one would keep the learner waiting as long again.
    if (outcome === 'unanswered') return false;
    isAllSaved &&= outcome === 'saved';
  }
  return isAllSaved;
}

async function send(
  { getState, dispatch }: QuizStore,
  question: QuizServiceQuestion,
  isLeaving?: boolean,
): Promise<SaveOutcome> {
  dispatch(forgetConfirmedChoice(question.questionId));
  try {
    const saveResponse = await QuizRevampService.saveAnswer(question, getState().quizBaseState, isLeaving);
    if (saveResponse === 'kept') return 'saved';
    const { isRevealAnswer } = revealRulesOf(getState());
    dispatch(updateAnswerSaveResponse({ saveResponse, currentQuestion: question, isRevealAnswer }));
    return 'saved';
  } catch (error) {
    return error instanceof RequestError && !error.status ? 'unanswered' : 'failed';
  }
}
