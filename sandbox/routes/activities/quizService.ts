import type { Context } from 'hono';
import { randomUUID } from 'node:crypto';

import { isChoice, isOpen } from '../../quizzes/Question';
import { questionsOf } from '../../quizzes/questionsOf';
import {
  learnerStateOf,
  quizDataOf,
  refusedResult,
  resultOf,
  sectionsOf,
  sentQuestionsOf,
} from '../../quizzes/serviceAnswers';
import {
  beginServiceAttempt,
  isTakenElsewhere,
  isTimeUp,
  languagesOf,
  mayAttempt,
  quizIdOf,
  revealsAtOnce,
  serviceAttemptsOf,
  serviceSettingsOf,
} from '../../quizzes/serviceQuiz';
import { ActivityTypes } from '../../records/activities';
import type { ServiceAttempt } from '../../records/quizAttempts';
import { checkedBody, is } from '../../server/checkedBody';
import { checkedQuery } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';
import { ownActivity } from './openActivity';

const SERVICE = '/svc/quiz-revamp';
const LEARNERS = `${SERVICE}/quiz-learners`;
const UUID_4 = /^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/i;
const NIL_UUID = '00000000-0000-0000-0000-000000000000';

const isSessionId = (value: unknown): value is string => is.text(value) && UUID_4.test(value);
const isList = (value: unknown): value is unknown[] => Array.isArray(value);
const isEmptyList = (value: unknown): value is [] => isList(value) && !value.length;

export const quizService = routeGroup();

function ownQuiz(c: Context<SandboxEnv>, quizId = c.req.param('quizId')) {
  const { records, user } = c.var;
  const { activityId } =
    records.activities.find(
      (each) => each.activityType === ActivityTypes.SERVICE_QUIZ && quizIdOf(each) === quizId,
    ) ?? refuse(404, 'No such quiz.');
  const activity = ownActivity(c, activityId);
  const attempts = serviceAttemptsOf(records, user, activity);
  return { activity, attempts, running: attempts.find(({ isSubmitted }) => !isSubmitted) };
}

const hearOwner = (c: Context<SandboxEnv>, attempt: ServiceAttempt) =>
  Object.assign(attempt, { lastHeardAt: Date.now(), signIn: c.var.session });

function attemptInRoom(c: Context<SandboxEnv>, attempts: ServiceAttempt[], roomId: string) {
  const latest = attempts.at(-1);
  if (latest?.participantRoomId !== roomId) refuse(409, 'This examination room is not yours.');
  return hearOwner(c, latest);
}

quizService.get(`${SERVICE}/quizzes/:quizId/available-languages`, (c) =>
  c.json(languagesOf(ownQuiz(c).activity)),
);

quizService.get(`${LEARNERS}/:quizId/instruction`, (c) => {
  const { activity } = ownQuiz(c);
  const { customInstructions, timeLimitMinutes } = serviceSettingsOf(activity);
  const sections = sectionsOf(activity);
  return c.json({
    customInstruction: customInstructions,
    quizLimitMinutes: timeLimitMinutes,
    sectionSummary: sections.map(({ title, questions }) => ({
      name: title,
      totalQuestion: questions.length,
    })),
    totalSection: sections.length,
    totalQuestion: questionsOf(activity).length,
    isShowSubmittedInstruction: revealsAtOnce(activity),
  });
});

quizService.get(`${LEARNERS}/:quizId/processing-status`, (c) => {
  const { sessionId } = checkedQuery(c, { sessionId: UUID_4 });
  const { activity, attempts, running } = ownQuiz(c);
  if (running?.sessionId === sessionId) hearOwner(c, running);
  const isProcessing = !!running && isTakenElsewhere(running, sessionId);
  const finished = attempts.filter(({ isSubmitted }) => isSubmitted);
  return c.json({
    isProcessing,
    isStarting: !!running && !isProcessing,
    lastQuizResult: finished.length ? resultOf(activity, finished) : null,
  });
});

quizService.post(`${LEARNERS}/start-quiz`, async (c) => {
  // The router reads "//" as "/", which this service doesn't: with one slash, this is a save for an unknown quiz.
  c.var.logged.path = new URL(c.req.url).pathname;
  if (c.var.logged.path !== `${LEARNERS}//start-quiz`) refuse(404, 'No such quiz.');
  const { quizId, sessionId, quizLanguage } = await checkedBody(c, {
    quizId: is.filled,
    sessionId: isSessionId,
    quizLanguage: is.optional(is.text),
  });
  const { activity, attempts, running } = ownQuiz(c, quizId);
  if (running && isTakenElsewhere(running, sessionId))
    return c.json({ isProcessing: true, quizData: null, learnerState: null });
  if (!running && !mayAttempt(activity, attempts)) refuse(403, 'You have no attempts left.');

  const attempt = running ?? beginServiceAttempt(c.var.records, c.var.user, activity, quizLanguage ?? '');
  if (attempt.sessionId !== sessionId) Object.assign(attempt, { sessionId, participantRoomId: randomUUID() });
  hearOwner(c, attempt);
  return c.json({
    isProcessing: false,
    quizData: quizDataOf(activity, attempt),
    learnerState: learnerStateOf(activity, attempt),
  });
});

quizService.post(`${LEARNERS}/:quizId`, async (c) => {
  const { chosenAnswerIds, questionId, sectionId, participantRoomId } = await checkedBody(c, {
    attemptNumber: is.exactly(1),
    chosenAnswerIds: isList,
    questionId: is.filled,
    sectionId: is.filled,
    participantRoomId: is.filled,
  });
  const { activity, attempts } = ownQuiz(c);
  const attempt = attemptInRoom(c, attempts, participantRoomId);
  const index = sentQuestionsOf(activity, attempt).findIndex(
    (each) => each.questionId === questionId && each.sectionId === sectionId,
  );
  const question = questionsOf(activity, attempt.language)[index] ?? refuse(400, 'No such question.');
  if (!isChoice(question, chosenAnswerIds)) refuse(400, 'Missing or wrong: chosenAnswerIds.');

  // A revealed answer is final, but may be sent again: its first reply may have been lost.
  const saved = attempt.answers[index] ?? [];
  const isChanged = String([...saved].sort()) !== String([...chosenAnswerIds].sort());
  const isFinal = revealsAtOnce(activity) && saved.length > 0;
  if (attempt.isSubmitted || isTimeUp(activity, attempt) || (isFinal && isChanged))
    return c.json({ isSuccess: false, questionConcept: null });

  attempt.answers[index] = chosenAnswerIds;
  const { answers, answerExplanation } = sentQuestionsOf(activity, attempt)[index]!;
  const told = answers.filter(({ isCorrect }) => isCorrect !== null);
  return c.json({ isSuccess: true, questionConcept: { questionId, answers: told, answerExplanation } });
});

/** Sent again, it answers the same. */
quizService.post(`${LEARNERS}/:quizId/submit-all`, async (c) => {
  const { participantRoomId } = await checkedBody(c, {
    attemptNumber: is.exactly(1),
    chosenAnswerIds: isEmptyList,
    questionId: is.exactly(NIL_UUID),
    sectionId: is.exactly(NIL_UUID),
    participantRoomId: is.filled,
  });
  const { activity, attempts } = ownQuiz(c);
  const attempt = attemptInRoom(c, attempts, participantRoomId);
  const isIncomplete = questionsOf(activity, attempt.language).some((each, index) =>
    isOpen(each, attempt.answers[index]),
  );
  if (serviceSettingsOf(activity).allQuestionsMandatory && isIncomplete && !isTimeUp(activity, attempt))
    return c.json(refusedResult('Every question must be answered.'));
  attempt.isSubmitted = true;
  return c.json(resultOf(activity, attempts));
});

/** A device that has been turned away sends these too. They must not keep the owner's attempt alive. */
quizService.put(`${LEARNERS}/:quizId/update-examiner-token`, (c) => {
  const { running } = ownQuiz(c);
  if (running?.signIn === c.var.session) hearOwner(c, running);
  return c.text('Updated');
});
