import { AppConfig } from '@/core/AppConfig';
import { objectsIn } from '@/core/base/json';
import { RequestError, requestJson, requestText } from '@/core/http/requestJson';
import { OfflineStore } from '@/core/OfflineStore';
import { HTTP_STATUS_CODES } from '@/core/tables/httpStatusCodes';
import { isSignedIn } from '@/core/user/isSignedIn';

import { offlineLearner } from './offlineLearner';
import type { QuizProgressRecord } from './QuizProgressRecord';
import type { QuizQuestionAnswer } from './QuizQuestionAnswer';
import { QuizViewMode } from './QuizViewMode';

export interface RemedialModule {
  name: string;
}

interface Acceptance {
  assignedRemedials?: RemedialModule[] | null;
}

/** The next save carries everything again, and a submission has to wait for this one. */
const SAVE_TIMEOUT_MS = 30_000;
const savesUnderWay = new Set<Promise<unknown>>();

/** Starts an attempt; offline, queues its start. */
export async function updateQuizParticipantStatus(quizId: number, isHostedModule = false, moduleId = 0) {
  const serviceUrl = quizUrl(`startParticipantQuiz/${quizId}${moduleQuery(isHostedModule, moduleId)}`);
  const userName = offlineLearner()?.userName;
  if (!userName) return accepted(requestJson(serviceUrl, { isOfflineEnabled: true }));
  return stored(OfflineStore.persistSyncData({ serviceUrl, dataToSave: '', callType: 'GET', userName }));
}

/**
 * Choices that weren't handed in travel in the progress record alone. `timeSpent` counts since the last save. The one
 * at the quiz's close has no other after it: if the session has ended, it waits for the learner's next sign-in.
 */
export async function saveQuizResponsesForParticipant(
  quizId: number,
  participantUserId: number,
  questions: QuizQuestionAnswer[],
  timeSpent: number,
  progress?: QuizProgressRecord,
  isClosing = false,
) {
  const user = AppConfig.getAppUser();
  const questionAnswers = questions.map((each) => markedAnswer(each, each.isAnswerSaved()));
  const metaData = progress && JSON.stringify(progress);
  const body = JSON.stringify({ quizId, participantUserId, questionAnswers, timeSpent, metaData });
  const url = quizUrl('saveQuizResponsesForParticipant');
  const save = accepted(requestJson(url, { method: 'POST', body, timeout: SAVE_TIMEOUT_MS })).catch(
    (error: unknown) => {
      if (!isClosing || !user || !isSessionOver(error)) throw error;
      const { userName, dbPointer } = user;
      const request = { serviceUrl: url, dataToSave: body, callType: 'POST', userName, dbPointer } as const;
      return stored(OfflineStore.holdSyncData(request));
    },
  );
  savesUnderWay.add(save);
  await save.finally(() => savesUnderWay.delete(save));
  return [...questions];
}

/** Hands the attempt in. Where nobody answers, or the session has ended, that is queued. */
export async function submitQuizResponsesForParticipant(
  quizId: number,
  participantUserId: number,
  questions: QuizQuestionAnswer[],
  timeSpent: number,
  isLastAttempt: boolean,
  isHostedModule = false,
  moduleId = 0,
) {
  const serviceUrl = AppConfig.getApiUrl(submissionPath(isHostedModule, moduleId));
  const questionAnswers = questions.map((each) => markedAnswer(each, true));
  const body = JSON.stringify({ quizId, participantUserId, questionAnswers, timeSpent, isLastAttempt });
  const evaluatedQuestionAnswers = [...questions];

  // Somebody else may have signed in by the time of the answer.
  const user = AppConfig.getAppUser();
  const userName = user?.userName ?? '';
  const answers = questionAnswers.map(({ questionNo, isCorrect, participantAnswerData }) => ({
    questionNo,
    isCorrect,
    participantAnswerData,
  }));
  const keepSubmission = () =>
    OfflineStore.persistDataForQuizUser(userName, quizId, QuizViewMode.SUBMITTED, JSON.stringify(answers));

  if (offlineLearner()) {
    await stored(OfflineStore.persistSyncData({ serviceUrl, dataToSave: body, callType: 'POST', userName }));
    // Queued is submitted. To fail for want of this copy would have the learner queue it a second time.
    await keepSubmission();
    return { evaluatedQuestionAnswers, assignedRemedialModules: [] };
  }

  // One that arrived after the submission could reopen the quiz, or bring back older answers.
  await Promise.allSettled(savesUnderWay);
  if (user && !isSignedIn(user)) throw new Error('The learner is no longer signed in.');
  const submission = requestJson<Acceptance>(serviceUrl, { method: 'POST', body });
  const answer = await accepted(submission).catch((error: unknown) => {
    if (!user || !OfflineStore.mayWait(error, user)) throw error;
  });
  // One that still waits to be sent would bring back older answers.
  if (user && isSignedIn(user))
    void OfflineStore.removeQueuedSubmission(userName, submissionPath(isHostedModule, moduleId), quizId);
  if (!answer) {
    const dbPointer = user?.dbPointer ?? '';
    const request = { serviceUrl, dataToSave: body, callType: 'POST', userName, dbPointer } as const;
    await stored(OfflineStore.holdSyncData(request));
  }
  // The stored answer to the quiz's load is older: offline, it would have the learner take the quiz again.
  void keepSubmission();
  return { evaluatedQuestionAnswers, assignedRemedialModules: objectsIn(answer?.assignedRemedials) };
}

/** Whether the server has yet to hear of a submission. */
export async function isSubmissionQueued(
  userName: string,
  quizId: number,
  isHostedModule: boolean,
  moduleId: number,
) {
  const queued = await OfflineStore.retrieveSyncData(userName, submissionPath(isHostedModule, moduleId));
  return queued.some((body) => body.quizId === quizId);
}

/** Takes back the answers, the progress and the completion, for another attempt. */
export async function resetQuizProgressAndRestart(quizId: number) {
  const user = AppConfig.getAppUser();
  const answer = await accepted(requestText(quizUrl(`${quizId}/reset`)));
  // What still waits to be sent would hand in the new attempt with the old answers.
  if (user) await OfflineStore.removeQuizWrites(user, quizId);
  return answer;
}

const quizUrl = (path: string) => AppConfig.getApiUrl(`api/quiz/${path}`);

const submissionPath = (isHostedModule: boolean, moduleId: number) =>
  `api/quiz/submitQuizResponsesForParticipant${moduleQuery(isHostedModule, moduleId)}`;

const moduleQuery = (isHostedModule: boolean, moduleId: number) =>
  `?isHostedModule=${isHostedModule}&moduleId=${moduleId}`;

/** Also renews the question's own mark. */
const markedAnswer = (question: QuizQuestionAnswer, withChoice: boolean) => ({
  questionNo: question.getQuestionNo(),
  participantAnswerData: JSON.stringify({ answers: withChoice ? question.getParticipantAnswers() : [] }),
  isCorrect: question.setCorrect(question.isRight(true)),
});

/** The server refuses these calls by answering false or nothing. */
async function accepted<T>(request: Promise<T>) {
  const answer = await request;
  if (!answer) throw new RequestError('empty');
  return answer;
}

const isSessionOver = (error: unknown) =>
  error instanceof RequestError && error.status === HTTP_STATUS_CODES.UNAUTHORIZED;

async function stored(write: Promise<boolean>) {
  if (!(await write)) throw new Error('The request could not be queued.');
  return true;
}
