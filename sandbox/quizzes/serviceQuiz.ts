/*
 * Holds the rules of the quiz service: settings with their defaults, ids, time limits, scores and
 * the right to another attempt. An attempt is a plain record in the shared records; beginning one
 * adds it there, and the other functions only read. Time left and score are not stored but worked
 * out at each call from the activity's settings, the start time and the answers, so a changed
 * setting affects existing attempts too.
 */
import { randomUUID } from 'node:crypto';

import type { Activity } from '../records/activities';
import type { Records } from '../records/makeRecords';
import type { ServiceAttempt } from '../records/quizAttempts';
import type { User } from '../records/users';
import { isRight } from './Question';
import { questionsOf } from './questionsOf';
import { quizSettingsOf } from './quizSettingsOf';

export const RevealAnswer = { Default: 0, AfterEveryQuestion: 1, OnCompletingQuiz: 2 } as const;

/** How long an attempt waits for its silent owner, in milliseconds. */
export const OWNER_PATIENCE = 90_000;
const POINTS = 5;

/** The service knows only UUIDs. These spell out the activity and the position, for whoever reads the log. */
const uuidOf = (kind: string, { activityId }: Activity, position: number) =>
  `${String(activityId).padStart(8, '0')}-0000-4000-${kind}000-${String(position).padStart(12, '0')}`;

/**
 * Activity 42 gives 00000042-0000-4000-8000-000000000000, and its first question
 * 00000042-0000-4000-a000-000000000001. The digit 8, 9 or a keeps quiz, section and question ids
 * apart at the same position.
 */
export const quizIdOf = (activity: Activity) => uuidOf('8', activity, 0);
export const sectionIdOf = (activity: Activity, index: number) => uuidOf('9', activity, index + 1);
export const questionIdOf = (activity: Activity, index: number) => uuidOf('a', activity, index + 1);

/** Unless its author says otherwise, a quiz shows its answers once it is submitted. */
export function serviceSettingsOf(activity: Activity) {
  const chosen = quizSettingsOf(activity);
  // Two reattempts make three attempts in all. A duration of -1 becomes 0, which isTimeUp takes as
  // no limit. An empty pass mark becomes 0 here, so scoreOf reads the unprocessed choices to tell
  // the two apart.
  return {
    markCompletionOnPassing: chosen.markCompletionOnPassing ?? false,
    numberOfAttemptsAllowed: chosen.reattemptsAllowed + 1,
    timeLimitMinutes: Math.max(0, chosen.allowedDuration),
    allQuestionsMandatory: chosen.allQuestionsMandatory ?? false,
    revealAnswersForCorrect: chosen.revealAnswersForCorrect ?? false,
    revealAnswersForAll: chosen.revealAnswersForAll ?? true,
    doNotPublishResults: chosen.doNotPublishResults ?? false,
    revealQuestionType: chosen.revealQuestionType ?? RevealAnswer.OnCompletingQuiz,
    allowForwardNavigation: false,
    customInstructions: chosen.customInstructions ?? null,
    addCustomInstructions: !!chosen.customInstructions,
    passCriteria: chosen.passCriteria || 0,
  };
}

export const languagesOf = (activity: Activity) => quizSettingsOf(activity).languages ?? ['en'];

/** Such a quiz takes each answer as final. */
export function revealsAtOnce(activity: Activity) {
  const { revealQuestionType, revealAnswersForCorrect } = serviceSettingsOf(activity);
  return revealQuestionType === RevealAnswer.AfterEveryQuestion || revealAnswersForCorrect;
}

/** Oldest first. Only the last can still be running. */
export const serviceAttemptsOf = (records: Records, { userId }: User, { activityId }: Activity) =>
  records.serviceAttempts.filter((each) => each.userId === userId && each.activityId === activityId);

export function beginServiceAttempt(records: Records, user: User, activity: Activity, wanted = 'en') {
  const languages = languagesOf(activity);
  // A language that the quiz lacks gives way to its first one, so a list of languages must not be
  // empty.
  const language = languages.includes(wanted) ? wanted : languages[0]!;
  // The language is fixed for the whole attempt, and there is one empty answer for each question,
  // in the same order.
  const attempt: ServiceAttempt = {
    userId: user.userId,
    activityId: activity.activityId,
    sessionId: randomUUID(),
    participantRoomId: randomUUID(),
    language,
    answers: questionsOf(activity, language).map(() => []),
    startedAt: Date.now(),
    lastHeardAt: Date.now(),
    isSubmitted: false,
  };
  // Adding at the end keeps the attempts oldest first. The caller receives the stored object
  // itself, so changes to it change the record.
  records.serviceAttempts.push(attempt);
  return attempt;
}

/**
 * Another session is kept out while the owner was heard less than 90 seconds ago; the owner's own
 * session never is.
 */
export const isTakenElsewhere = (attempt: ServiceAttempt, sessionId: string) =>
  attempt.sessionId !== sessionId && Date.now() - attempt.lastHeardAt < OWNER_PATIENCE;

/**
 * Without a limit this is the start itself, which is why isTimeUp looks at the limit first.
 */
export const endOf = (activity: Activity, { startedAt }: ServiceAttempt) =>
  startedAt + 60_000 * serviceSettingsOf(activity).timeLimitMinutes;

/**
 * Rounded up, so 200 ms still count as one second and 0 means that the end has come.
 */
export const secondsLeft = (activity: Activity, attempt: ServiceAttempt) =>
  Math.max(0, Math.ceil((endOf(activity, attempt) - Date.now()) / 1000));

export const isTimeUp = (activity: Activity, attempt: ServiceAttempt) =>
  serviceSettingsOf(activity).timeLimitMinutes > 0 && secondsLeft(activity, attempt) === 0;

/**
 * With ten questions, seven right, two wrong and a penalty of 1, the score is 35 - 2 = 33 of 50, a
 * rate of 66.
 */
export function scoreOf(activity: Activity, { answers, language }: ServiceAttempt) {
  const { passCriteria, penalty = 0 } = quizSettingsOf(activity);
  const questions = questionsOf(activity, language);
  const answered = answers.filter((chosen) => chosen.length).length;
  const correctCount = questions.filter((question, index) => isRight(question, answers[index])).length;
  // Only answered questions can cost points; one left open is neither right nor wrong here.
  const [correctScore, wrongScore] = [POINTS * correctCount, penalty * (answered - correctCount)];
  const score = Math.max(0, correctScore - wrongScore);
  const maxScore = POINTS * questions.length;
  // Two right of three give 66.6666667. The quiz needs at least one question, as the highest score
  // is the divisor.
  const scoreRate = Number(((100 * score) / maxScore).toFixed(7));
  // Null stands for a quiz without a pass mark. It counts as not passed in mayAttempt, so further
  // attempts stay open while any are left.
  return {
    isPassed: passCriteria === '' ? null : scoreRate >= passCriteria,
    scoreRate,
    score,
    maxScore,
    totalQuestions: questions.length,
    correctCount,
    incorrectCount: answered - correctCount,
    unansweredCount: questions.length - answered,
    correctScore,
    wrongScore,
  };
}

/**
 * Each attempt in the list uses one up, whether submitted or not.
 */
export const attemptsLeft = (activity: Activity, attempts: ServiceAttempt[]) =>
  Math.max(0, serviceSettingsOf(activity).numberOfAttemptsAllowed - attempts.length);

/** Whoever has passed has no need of another attempt. */
export const mayAttempt = (activity: Activity, attempts: ServiceAttempt[]) =>
  attemptsLeft(activity, attempts) > 0 && !attempts.some((attempt) => scoreOf(activity, attempt).isPassed);
