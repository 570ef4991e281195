import { getApiMethodByActivityType } from '@/core/base/activityPaths';
import { parseJson, parseObject } from '@/core/base/json';
import { getApiUrl } from '@/core/config/addresses';
import { isRefusal, type RequestError } from '@/core/http/RequestError';
import { requestJson } from '@/core/http/requestJson';
import { fireRefreshSet } from '@/core/refreshSets';
import { services } from '@/core/services';
import { EventBus } from '@/core/state/EventBus';
import { ActivityTypes } from '@/core/tables/activityTypes';
import { texts } from '@/language/texts';

import { analyticsQueue, type Owner, type QueuedRequest, requestQueue } from './queuedWrites';
import { removeDataForQuizUser } from './storedQuizzes';

const START = 'api/quiz/startParticipantQuiz/';
const SAVE = 'api/quiz/saveQuizResponsesForParticipant';
const SUBMISSION = 'api/quiz/submitQuizResponsesForParticipant';
/** The server's `participantStatus` of a quiz that was handed in. */
const SUBMITTED = 2;

interface Answers {
  questionAnswers?: { questionNo: number; participantAnswerData?: string | null }[] | null;
}

interface Submission extends Answers {
  quizId: number;
}

export const isSubmission = ({ serviceUrl }: QueuedRequest) => serviceUrl.includes(SUBMISSION);

const submissionIn = (request: QueuedRequest) =>
  isSubmission(request) ? parseObject<Submission>(request.dataToSave) : undefined;

const isSave = ({ serviceUrl }: QueuedRequest) => serviceUrl.includes(SAVE);

/** The quiz whose answers the request brings, handed in or not. */
const quizAnsweredBy = (request: QueuedRequest) =>
  isSave(request) || isSubmission(request) ? parseObject<Submission>(request.dataToSave)?.quizId : undefined;

export const areAnswersWaiting = async (owner: Owner, quizId: number) =>
  (await requestQueue.list(owner)).some((request) => quizAnsweredBy(request) === quizId);

export const isSubmissionWaiting = async (owner: Owner, quizId: number) =>
  (await requestQueue.list(owner)).some((request) => submissionIn(request)?.quizId === quizId);

/** Drops all that waits to tell the server of this quiz. */
export async function removeQuizWrites(owner: Owner, quizId: number) {
  const [requests, usages] = await Promise.all([requestQueue.list(owner), analyticsQueue.list(owner)]);
  const isOfQuiz = (request: QueuedRequest) =>
    quizAnsweredBy(request) === quizId || new RegExp(`${START}${quizId}\\b`).test(request.serviceUrl);
  await Promise.all([
    ...requests.filter(isOfQuiz).map(({ id }) => requestQueue.remove(id)),
    ...usages.filter(({ activityId }) => activityId === quizId).map(({ id }) => analyticsQueue.remove(id)),
  ]);
}

/**
 * What becomes of answers that the server refuses after the learner has seen them handed in: she hears why, and the
 * quiz is as the server knows it. Without the server's reason they stay queued: gives whether the matter is settled.
 * `requireSession` throws when somebody else has signed in meanwhile, whom it doesn't concern.
 */
export async function settleRefusal(
  refusal: RequestError,
  request: QueuedRequest,
  owner: Owner,
  requireSession: () => void,
) {
  // Nobody was told that these answers count, and later they would replace newer ones.
  if (isSave(request)) return true;
  const { message } = refusal.answer;
  const submission = submissionIn(request);
  if (!message || !submission) return false;
  // The server takes no answers twice, and its reply to the first may have been lost.
  if (await hasArrived(submission)) return true;
  requireSession();

  await removeQuizWrites(owner, submission.quizId);
  await removeDataForQuizUser(owner.userName, submission.quizId);
  await services.takeBackCompletion(submission.quizId);
  const { activity, common } = texts();
  services.showAlert({ title: activity.quiz.cannotSubmitQuiz, message, positiveText: common.okayText });
  EventBus.fire('offlineQuizRefused', submission.quizId);
  fireRefreshSet('progressReplayed');
  return true;
}

async function hasArrived(submission: Submission) {
  const url = getApiUrl(getApiMethodByActivityType(ActivityTypes.QUIZ, submission.quizId));
  try {
    const quiz = await requestJson<(Answers & { participantStatus?: number }) | null>(url, {
      suppressEvents: true,
    });
    return quiz?.participantStatus === SUBMITTED && choicesIn(quiz) === choicesIn(submission);
  } catch (error) {
    if (isRefusal(error)) return false;
    throw error;
  }
}

const choicesIn = ({ questionAnswers }: Answers) =>
  JSON.stringify(
    (questionAnswers ?? [])
      .map(({ questionNo, participantAnswerData }) => [
        questionNo,
        parseJson<{ answers?: unknown }>(participantAnswerData ?? '', {}).answers ?? [],
      ])
      .sort(([a], [b]) => Number(a) - Number(b)),
  );
