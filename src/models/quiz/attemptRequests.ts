import { AppConfig } from '@/core/AppConfig';
import { objectsIn, parseObject } from '@/core/base/json';
import { RequestError, requestJson, requestText } from '@/core/http/requestJson';
import { OfflineStore } from '@/core/OfflineStore';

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

/** Starts an attempt; offline, that has to wait. */
export async function updateQuizParticipantStatus(quizId: number, isHostedModule = false, moduleId = 0) {
  const serviceUrl = quizUrl(`startParticipantQuiz/${quizId}${moduleQuery(isHostedModule, moduleId)}`);
  const learner = offlineLearner();
  if (!learner) return accepted(requestJson(serviceUrl, { isOfflineEnabled: true }));
  const { dbPointer, userName } = learner;
  await OfflineStore.deliverWork({ dbPointer, userName, serviceUrl, callType: 'GET' });
  return true;
}

/**
 * Choices that weren't handed in travel in the progress record alone. `timeSpent` counts since the last save. The one
 * at the quiz's close has no other after it, and waits if it must.
 */
export async function saveQuizResponsesForParticipant(
  quizId: number,
  participantUserId: number,
  questions: QuizQuestionAnswer[],
  timeSpent: number,
  progress?: QuizProgressRecord,
  isClosing = false,
) {
  const questionAnswers = questions.map((each) => markedAnswer(each, each.isAnswerSaved()));
  const metaData = progress && JSON.stringify(progress);
  const body = { quizId, participantUserId, questionAnswers, timeSpent, metaData };
  await OfflineStore.deliverWork(workOf('saveQuizResponsesForParticipant', body), {
    waitsAfter: isClosing ? 'any' : 'none',
    timeout: SAVE_TIMEOUT_MS,
  });
  return [...questions];
}

/** Hands the attempt in, now or as soon as that can be. Rejects when the server refuses it. */
export async function submitQuizResponsesForParticipant(
  quizId: number,
  participantUserId: number,
  questions: QuizQuestionAnswer[],
  timeSpent: number,
  isLastAttempt: boolean,
  isHostedModule = false,
  moduleId = 0,
) {
  const questionAnswers = questions.map((each) => markedAnswer(each, true));
  const work = workOf(`submitQuizResponsesForParticipant${moduleQuery(isHostedModule, moduleId)}`, {
    quizId,
    participantUserId,
    questionAnswers,
    timeSpent,
    isLastAttempt,
  });
  const evaluatedQuestionAnswers = [...questions];
  const answers = questionAnswers.map(({ questionNo, isCorrect, participantAnswerData }) => ({
    questionNo,
    isCorrect,
    participantAnswerData,
  }));

  const delivery = await OfflineStore.deliverWork(work, { waitsAfter: 'anyButRefusal' });
  // The stored answer to the quiz's load is older: offline, it would have the learner take the quiz again.
  const status = QuizViewMode.SUBMITTED;
  await OfflineStore.persistDataForQuizUser(work.userName, quizId, status, JSON.stringify(answers));
  const acceptance = delivery.isKept ? undefined : parseObject<Acceptance>(delivery.answer);
  return { evaluatedQuestionAnswers, assignedRemedialModules: objectsIn(acceptance?.assignedRemedials) };
}

/** Takes back the answers, the progress and the completion, for another attempt. */
export async function resetQuizProgressAndRestart(quizId: number) {
  const user = AppConfig.getAppUser();
  const answer = await accepted(requestText(quizUrl(`${quizId}/reset`)));
  // What still waits to be sent would hand in the new attempt with the old answers.
  if (user) await OfflineStore.removeWorkFor(user, quizId);
  return answer;
}

const quizUrl = (path: string) => AppConfig.getApiUrl(`api/quiz/${path}`);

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

/** What this learner sends, whoever may have signed in by the time of the answer. */
function workOf(path: string, body: object) {
  const { dbPointer = '', userName = '' } = AppConfig.getAppUser() ?? {};
  const dataToSave = JSON.stringify(body);
  return { dbPointer, userName, serviceUrl: quizUrl(path), callType: 'POST', dataToSave } as const;
}
