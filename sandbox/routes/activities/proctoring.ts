import type { Context } from 'hono';

import { ApprovalStatus } from '../../records/quizAttempts';
import { checkedQuery, FILLED, WHOLE } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { OWN_ADDRESS } from '../../server/ownAddress';
import { requireSelf } from '../../server/ownData';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';
import { ownActivity } from './openActivity';

const FACES = '/svc/face-controller';
const QUIZZES = '/svc/quiz/proctoredquizzes';
const ORIENTATION = /^[1-4]$/;

/** The parts that follow the picture, in their order. */
const TEXT_PARTS = {
  userId: WHOLE,
  clientId: FILLED,
  quizId: WHOLE,
  timeStamp: /^\d{13}$/,
  deviceOrientation: ORIENTATION,
  pictureOrientation: ORIENTATION,
};

export const proctoring = routeGroup();

function requireOwnFace(c: Context<SandboxEnv>, { userId, clientId }: Record<'userId' | 'clientId', string>) {
  if (clientId !== c.var.records.organisation.dbPointer.toLowerCase()) refuse(404, 'No such organisation.');
  requireSelf(c, userId);
}

const statusOf = ({ var: { records, user } }: Context<SandboxEnv>) =>
  records.faceStatuses[user.userId] ?? ApprovalStatus.APPROVED;

function checksOf(c: Context<SandboxEnv>, quizId: string) {
  const { activityId } = ownActivity(c, quizId);
  return c.var.records.faceChecks.filter(
    (check) => check.userId === c.var.user.userId && check.quizId === activityId,
  );
}

proctoring.get(`${FACES}/checkIfUserExists`, (c) => {
  requireOwnFace(c, checkedQuery(c, { userId: WHOLE, clientId: FILLED }));
  return c.json({ status_code: statusOf(c) === ApprovalStatus.PENDING_CAPTURE ? 404 : 200 });
});

proctoring.post(`${FACES}/OverallFaceValidation`, async (c) => {
  const form = await c.req.formData().catch(() => refuse(415, 'The body must be a multipart form.'));
  const parts = [...(form as unknown as Iterable<[string, File | string]>)];
  const names = ['imgData', ...Object.keys(TEXT_PARTS)].join(', ');
  if (parts.map(([name]) => name).join(', ') !== names) refuse(400, `The parts must be: ${names}.`);

  const texts = Object.fromEntries(parts.slice(1)) as Record<keyof typeof TEXT_PARTS, string>;
  for (const [name, pattern] of Object.entries(TEXT_PARTS))
    if (!pattern.test(texts[name as keyof typeof texts])) refuse(400, `Missing or wrong: ${name}.`);
  requireOwnFace(c, texts);
  const picture = parts[0]![1];
  const fileName = new RegExp(`^${texts.userId}-${texts.clientId}-${texts.quizId}-\\d{13}\\.jpeg$`);
  if (typeof picture === 'string' || picture.type !== 'image/jpeg' || !fileName.test(picture.name))
    refuse(400, 'Missing or wrong: imgData.');

  const { sighting, faceChecks } = c.var.records;
  const { book, cellPhone, faceMatched, multiplePerson } = sighting;
  faceChecks.push({
    userId: c.var.user.userId,
    quizId: ownActivity(c, texts.quizId).activityId,
    isClean: faceMatched && !book && !cellPhone && !multiplePerson,
  });
  return c.json({ status_code: 200, response_dict: sighting });
});

proctoring.delete(`${FACES}/QuizData`, (c) => {
  const query = checkedQuery(c, { userId: WHOLE, clientId: FILLED, quizId: WHOLE });
  requireOwnFace(c, query);
  const old = checksOf(c, query.quizId);
  c.var.records.faceChecks = c.var.records.faceChecks.filter((check) => !old.includes(check));
  return c.json({ status_code: 200 });
});

/** The score is the share of pictures that showed nothing amiss. Without pictures there is no result. */
proctoring.get(`${QUIZZES}/:quizId/identityresult/:userId`, (c) => {
  requireSelf(c, c.req.param('userId'));
  const checks = checksOf(c, c.req.param('quizId'));
  const score = checks.length && checks.filter(({ isClean }) => isClean).length / checks.length;
  const confidence = score >= 0.7 ? 'High' : score >= 0.5 ? 'Medium' : 'Low';
  const identityResult = checks.length ? `${confidence} confidence` : '';
  return c.json({ identityResult, identityResultScore: score, modifiedResult: '' });
});

proctoring.get(`${QUIZZES}/identityverifications/:userId`, (c) => {
  requireSelf(c, c.req.param('userId'));
  const verificationStatus = statusOf(c);
  return c.json({
    verificationStatus,
    reason: verificationStatus === ApprovalStatus.REJECTED ? 'The photo is too dark.' : '',
    imageUrl: verificationStatus === ApprovalStatus.PENDING_CAPTURE ? '' : `${OWN_ADDRESS}/img/asha.png`,
  });
});
