/*
 * Takes trainings at work from start to completion, between a learner (the evaluatee) and the
 * evaluator. A checked START code moves a training from NOT_STARTED to IN_PROGRESS, and a checked
 * CONCLUDE code ends the attempt as CONCLUDED or, when a graded one fails, READY_REATTEMPT. After
 * that the evaluator completes a concluded training or resets it to NOT_STARTED. The checklist is
 * filled in while the training is in progress and yields the score at the end. The routes that
 * change a training find it through sessionOf, so the asker has to be its evaluator.
 */
import type { Context } from 'hono';

import { sendPush } from '../chat/pushes';
import { inDays } from '../records/dates';
import { Events } from '../records/notifications';
import {
  areCodesOn,
  CHECKPOINTS,
  CODES,
  type CodeType,
  isOver,
  Statuses,
  type Training,
  trainingAnswer,
} from '../records/trainings';
import { checkedBody, is } from '../server/checkedBody';
import { checkedQuery, WHOLE } from '../server/checkedQuery';
import { jsonBody, refuse } from '../server/failures';
import { pageOf } from '../server/paging';
import { routeGroup, type SandboxEnv } from '../server/routeGroup';

const SERVICE = '/svc/ojt';
const CODE_LIFE_MS = 3 * 60 * 1000;

/** What people learn at work, under the eyes of a colleague who signs it off. */
export const trainings = routeGroup();

const attendedBy = ({ var: { records, user } }: Context<SandboxEnv>) =>
  records.trainings.filter(({ evaluateeId }) => evaluateeId === user.userId);

const conductedBy = ({ var: { records, user } }: Context<SandboxEnv>) =>
  records.trainings.filter(({ evaluatorId }) => evaluatorId === user.userId);

trainings.get(`${SERVICE}/count`, (c) => {
  const [take, conduct] = [attendedBy(c), conductedBy(c)];
  // isOver alone decides between the two halves, as it does for the list without a status, so the
  // current counts match that list's length when nothing is searched for.
  const count = (entries: Training[], wanted: boolean) =>
    entries.filter((entry) => isOver(entry) === wanted).length;
  return c.json({
    current: { take: count(take, false), conduct: count(conduct, false) },
    history: { take: count(take, true), conduct: count(conduct, true) },
  });
});

/** Without a status it lists those that go on; what is completed must be asked for. */
trainings.get(SERVICE, (c) => {
  // The pattern for searchText accepts any text, even none. The one for status also accepts an
  // empty value, which then counts as no status.
  const { type, offset, fetchCount, searchText, status } = checkedQuery(c, {
    type: /^(TAKE|CONDUCT)$/,
    offset: WHOLE,
    fetchCount: WHOLE,
    searchText: /^/,
    status: new RegExp(`^(${Object.values(Statuses).join('|')})?$`),
  });
  // The search needs the names that trainingAnswer adds, so it comes after the mapping.
  const found = (type === 'TAKE' ? attendedBy(c) : conductedBy(c))
    .filter((entry) => (status ? entry.status === status : !isOver(entry)))
    .map((entry) => trainingAnswer(c.var.records, entry))
    .filter(({ name, userName, evaluatorName }) =>
      `${name} ${userName} ${evaluatorName}`.toLowerCase().includes(searchText.trim().toLowerCase()),
    );
  const data = pageOf(found, { offset, limit: fetchCount });
  // With 35 found, offset 20 and 10 on the page, 30 is less than 35 and more follow. At offset 30
  // the last 5 make 35, and the list is complete.
  return c.json({ data, isTruncated: Number(offset) + data.length < found.length });
});

/**
 * An expired code stays in the record until it is replaced or used, so its presence alone says
 * nothing. Ask here before relying on it.
 */
const isAlive = ({ code }: Training) => !!code && code.expiresAt > Date.now();

/** The code that the asking learner has to tell, or nothing at all. */
trainings.get(`${SERVICE}/verificationcodes`, (c) => {
  const { records } = c.var;
  const running = attendedBy(c).find(isAlive);
  // isAlive has already made sure of the code, but it doesn't narrow the type, so the compiler
  // needs this second look.
  if (!running?.code) return c.body('');
  const { name, evaluatorName: conductedBy } = trainingAnswer(records, running);
  return c.json({ otp: CODES[running.code.type], name, conductedBy });
});

/** The training that the asking evaluator conducts for this person. */
function sessionOf(c: Context<SandboxEnv>, isWanted: (entry: Training) => boolean, evaluateeId: unknown) {
  // A training that someone else conducts gets the same 403 as one that doesn't exist.
  return (
    conductedBy(c).find((entry) => isWanted(entry) && entry.evaluateeId === Number(evaluateeId)) ??
    refuse(403, 'You conduct no such training.')
  );
}

const sessionNumbered = (c: Context<SandboxEnv>, { id, userId }: Record<'id' | 'userId', string>) =>
  sessionOf(c, (entry) => entry.id === Number(id), userId);

const { NOT_STARTED, IN_PROGRESS, CONCLUDED, READY_REATTEMPT, COMPLETED } = Statuses;

/**
 * START may be repeated while the training is in progress, but CONCLUDE needs a started one.
 * Neither is possible in READY_REATTEMPT, so another attempt begins with reset-progress.
 */
const canIssue = ({ status }: Training, type: CodeType) =>
  status === IN_PROGRESS || (type === 'START' && status === NOT_STARTED);

function issueCode(c: Context<SandboxEnv>, training: Training, type: CodeType) {
  if (!canIssue(training, type)) return 'Error';
  // A living code of the other type blocks this one until it is used or runs out. One of the same
  // type is replaced and gets the full three minutes again.
  if (isAlive(training) && training.code?.type !== type) return 'OtherTypeAlive';
  training.code = { type, expiresAt: Date.now() + CODE_LIFE_MS };
  // Where codes are off, the code is still recorded and the answer is still 'Generated'; the
  // learner just gets no push.
  if (areCodesOn(c.var.records))
    sendPush(c.var.records, training.evaluateeId, {
      title: training.name,
      body: `Tell your evaluator this code: ${CODES[type]}`,
      my_custom_data: { eventType: String(type === 'START' ? Events.OJT_STARTED : Events.OJT_CONCLUDED) },
    });
  return 'Generated';
}

/** Codes travel as numbers. Where the organisation does without them, any check passes. */
function checkCode(
  { var: { records } }: Context<SandboxEnv>,
  training: Training,
  type: CodeType,
  code: unknown,
) {
  // The checks run from the general to the particular: state, life, type, then the number itself.
  // A failed one returns before anything is changed, so the evaluator can try again with the same
  // code.
  if (!canIssue(training, type)) return 'Error';
  if (areCodesOn(records)) {
    if (!isAlive(training)) return 'Expired';
    if (training.code?.type !== type) return 'OtherTypeAlive';
    // A request without a code brings undefined, which equals no number and is therefore
    // 'Invalid'.
    if (code !== Number(CODES[type])) return 'Invalid';
  }
  // A code works once. Clearing it also lets a CONCLUDE code be issued right after the start,
  // which a living START code would block.
  training.code = undefined;
  if (type === 'START') training.status = IN_PROGRESS;
  else conclude(training);
  return 'Verified';
}

function conclude(training: Training) {
  const { isGrading, passCriteria } = training.passSetting;
  const score = scoreOf(training);
  // Reaching the mark exactly is a pass: a score of 80 meets a passCriteria of 80. Without grading
  // the training is concluded whatever the score, and neither score nor attemptResult is written.
  // A failed attempt gets a completedOn and counts as an attempt too.
  const hasPassed = score >= passCriteria;
  Object.assign(training, {
    status: isGrading && !hasPassed ? READY_REATTEMPT : CONCLUDED,
    completedOn: inDays(0),
    attemptCount: training.attemptCount + 1,
    ...(isGrading && { score, attemptResult: hasPassed }),
  });
}

/**
 * The share is taken of all checkpoints, not of those answered, so an open one lowers the score
 * just as a bad one does. If there were eight, six done well would give 75.
 */
const percentOf = (count: number) => Math.round((100 * count) / CHECKPOINTS.length);
const scoreOf = ({ checks }: Training) => percentOf(Object.values(checks).filter(Boolean).length);

trainings.post(
  `${SERVICE}/:id{[0-9]+}/verificationcodes/:type{START|CONCLUDE}/:action{GENERATE|VERIFY}/:userId{[0-9]+}`,
  async (c) => {
    const { type, action, ...ids } = c.req.param();
    const { code } = await jsonBody<{ code: unknown }>(c);
    // The code may be missing, as it is of no use to GENERATE or where codes are off. When present
    // it must be a number, because checkCode compares strictly.
    if (code !== undefined && !is.whole(code)) refuse(400, 'The code must be a number.');
    const training = sessionNumbered(c, ids);
    const result =
      action === 'GENERATE'
        ? issueCode(c, training, type as CodeType)
        : checkCode(c, training, type as CodeType, code);
    return c.json({ result });
  },
);

trainings.get(`${SERVICE}/reset-progress`, (c) => {
  const query = checkedQuery(c, { ojtId: WHOLE, evaluationId: WHOLE, evaluateeId: WHOLE });
  const training = sessionOf(
    c,
    ({ id, evaluationId }) => id === Number(query.ojtId) && evaluationId === Number(query.evaluationId),
    query.evaluateeId,
  );
  // attemptCount is left alone, so attempts add up across resets. Progress and checks must be
  // cleared together: empty checks beside a progress of 100 would make the checklist route take
  // this for an old attempt and show everything as done well.
  Object.assign(training, {
    status: NOT_STARTED,
    completedOn: null,
    reattemptOn: null,
    score: null,
    attemptResult: null,
    completionProgress: 0,
    checks: {},
  });
  return c.text('Reset');
});

/** A training that stands in the module lists is completed there too. */
trainings.put(`${SERVICE}/evaluations/completion`, (c) => {
  const query = checkedQuery(c, { evaluationId: WHOLE, evaluateeId: WHOLE });
  const training = sessionOf(
    c,
    ({ evaluationId }) => evaluationId === Number(query.evaluationId),
    query.evaluateeId,
  );
  if (training.status !== CONCLUDED) refuse(409, 'Only a concluded training can be completed.');
  training.status = COMPLETED;
  // The training's id is also the module's id in the enrolments. Where no enrolment matches, only
  // the training changes.
  const enrolment = c.var.records.enrolments.find(
    ({ moduleId, userId }) => moduleId === training.id && userId === training.evaluateeId,
  );
  if (enrolment) Object.assign(enrolment, { completionPercentage: 100, completedOn: inDays(0) });
  return c.text('Completed');
});

trainings.put(`${SERVICE}/evaluations/:evaluationId{[0-9]+}/audiences/:userId{[0-9]+}`, (c) => {
  const { evaluationId, userId } = c.req.param();
  const training = sessionOf(c, (entry) => entry.evaluationId === Number(evaluationId), userId);
  // This asks for the date and not the status, so a failed attempt has its result told as well.
  if (!training.completedOn) refuse(409, 'This training has not been concluded.');
  // An ungraded training has no result of its own and is reported as passed with 100. A real false
  // or 0 is kept, since ?? replaces only null and undefined.
  return c.json({ passResult: training.attemptResult ?? true, passPercentage: training.score ?? 100 });
});

/** Asked by the checklist page, never by the app. */
trainings.get(`${SERVICE}/:id{[0-9]+}/checklist/:userId{[0-9]+}`, (c) => {
  const { id, userId } = c.req.param();
  // Both sides may read the checklist, the learner as well as the evaluator.
  const { checks, completionProgress } =
    [...attendedBy(c), ...conductedBy(c)].find(
      (entry) => entry.id === Number(id) && entry.evaluateeId === Number(userId),
    ) ?? refuse(404, 'No such training.');
  // Of attempts from before, only the result has been kept.
  const isOld = completionProgress === 100 && Object.keys(checks).length === 0;
  // null stands for a checkpoint not yet judged, as distinct from false for one done badly.
  return c.json(CHECKPOINTS.map((text) => ({ text, isDoneWell: isOld ? true : (checks[text] ?? null) })));
});

trainings.put(`${SERVICE}/:id{[0-9]+}/checklist/:userId{[0-9]+}`, async (c) => {
  const { text, isDoneWell } = await checkedBody(c, { text: is.oneOf(...CHECKPOINTS), isDoneWell: is.flag });
  const training = sessionNumbered(c, c.req.param());
  if (training.status !== IN_PROGRESS) refuse(409, 'This training is not going on.');
  training.checks[text] = isDoneWell;
  // Progress counts the checkpoints judged, well or badly. Judging one again overwrites its entry
  // and adds nothing.
  training.completionProgress = percentOf(Object.keys(training.checks).length);
  return c.json({ completionProgress: training.completionProgress });
});
