import type { Context } from 'hono';

import { fileUrlOf } from '../../records/attachments';
import { ApprovalStatus } from '../../records/quizAttempts';
import { checkedBody, is } from '../../server/checkedBody';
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

type Part = [string, File | string];

async function partsOf(c: Context<SandboxEnv>) {
  const form = await c.req.formData().catch(() => refuse(415, 'The body must be a multipart form.'));
  return [...(form as unknown as Iterable<Part>)];
}

/** It is named for whom and what it shows, and by the time. */
function requirePicture([name, picture]: Part = ['', ''], subject: string) {
  const fileName = new RegExp(`^${subject}-\\d{13}\\.jpeg$`);
  const isSound = typeof picture !== 'string' && picture.type === 'image/jpeg' && fileName.test(picture.name);
  if (name !== 'imgData' || !isSound) refuse(400, 'Missing or wrong: imgData.');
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
  const parts = await partsOf(c);
  const names = ['imgData', ...Object.keys(TEXT_PARTS)].join(', ');
  if (parts.map(([name]) => name).join(', ') !== names) refuse(400, `The parts must be: ${names}.`);

  const texts = Object.fromEntries(parts.slice(1)) as Record<keyof typeof TEXT_PARTS, string>;
  for (const [name, pattern] of Object.entries(TEXT_PARTS))
    if (!pattern.test(texts[name as keyof typeof texts])) refuse(400, `Missing or wrong: ${name}.`);
  requireOwnFace(c, texts);
  requirePicture(parts[0], `${texts.userId}-${texts.clientId}-${texts.quizId}`);

  const { sighting, faceChecks } = c.var.records;
  const { book, cellPhone, faceMatched, multiplePerson } = sighting;
  faceChecks.push({
    userId: c.var.user.userId,
    quizId: ownActivity(c, texts.quizId).activityId,
    isClean: faceMatched && !book && !cellPhone && !multiplePerson,
  });
  return c.json({ status_code: 200, response_dict: sighting });
});

/** Whether a photo can serve to know somebody by. It always can, unless an order answers otherwise. */
proctoring.post(`${FACES}/FaceValidation`, async (c) => {
  checkedQuery(c, { checkSimilarFace: /^false$/ });
  const { user, records } = c.var;
  const [picture, ...rest] = await partsOf(c);
  requirePicture(picture, `${user.userId}-${records.organisation.dbPointer.toLowerCase()}`);
  if (rest.length) refuse(400, 'The form must have one part.');
  return c.json({ status_code: 200 });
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

function verificationOf(c: Context<SandboxEnv>) {
  const { records, user } = c.var;
  const verificationStatus = statusOf(c);
  const photo = records.facePhotos[user.userId] ?? `${OWN_ADDRESS}/img/asha.png`;
  return {
    verificationStatus,
    reason: verificationStatus === ApprovalStatus.REJECTED ? 'The photo is too dark.' : '',
    imageUrl: verificationStatus === ApprovalStatus.PENDING_CAPTURE ? '' : photo,
  };
}

proctoring.get(`${QUIZZES}/identityverifications/:userId`, (c) => {
  requireSelf(c, c.req.param('userId'));
  return c.json(verificationOf(c));
});

/** A learner can only hand in a photo: whether it will do is for an administrator to say. */
proctoring.patch(`${QUIZZES}/identityverifications/:userId`, async (c) => {
  const { records, user } = c.var;
  requireSelf(c, c.req.param('userId'));
  const { verificationStatus, imageUrl } = await checkedBody(c, {
    verificationStatus: is.exactly(ApprovalStatus.PENDING_VERIFICATION),
    imageUrl: is.filled,
  });
  const name = `Proctored_${user.userId}_${records.organisation.dbPointer}.jpg`;
  const photo = records.attachments.find(
    (file) =>
      file.name === name &&
      file.uploadedBy === user.userId &&
      fileUrlOf(file) === imageUrl.replace(new URL(c.req.url).origin, OWN_ADDRESS),
  );
  records.facePhotos[user.userId] = fileUrlOf(photo ?? refuse(400, 'You have uploaded no such photo.'));
  records.faceStatuses[user.userId] = verificationStatus;
  return c.json(verificationOf(c));
});
