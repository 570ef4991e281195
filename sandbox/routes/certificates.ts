/*
 * Answers a call for a certificate with the addresses of its image and PDF, provided that the
 * signed-in user has earned it, and serves the files behind such addresses. The first route builds
 * the file name from the user's id and the course id; the second takes that name apart again, so
 * the two patterns must change together.
 */
import { certifiedJourneys } from '../journeys/journeyAnswers';
import { certifiedModules } from '../records/learnerFigures';
import { download } from '../server/download';
import { jsonBody, refuse } from '../server/failures';
import { routeGroup } from '../server/routeGroup';

/** The `certificateType` of a journey's certificate. A module's has none. */
const JOURNEY = '3';

export const certificates = routeGroup();

certificates.post('/api/admin/generateCertificateForUser', async (c) => {
  const { records, user } = c.var;
  const { courseId } = await jsonBody<{ courseId: number }>(c);
  // A journey's id is converted before it is compared, so "7" finds journey 7; a module's id must
  // arrive as a number.
  const isEarned =
    c.req.query('certificateType') === JOURNEY
      ? certifiedJourneys(records, user).some(({ journeyId }) => journeyId === Number(courseId))
      : certifiedModules(records, user).some(({ moduleId }) => moduleId === courseId);
  if (!isEarned) refuse(403, 'No such certificate has been earned.');

  const file = `${new URL(c.req.url).origin}/certificates/Certificate_${user.userId}_${courseId}`;
  return c.json({ imagePath: `${file}.jpg?version=1`, pdfPath: `${file}.pdf?version=1` });
});

/** Fetched without a token. One specimen serves for every learner and module. */
export const certificateFiles = routeGroup();

certificateFiles.get('/certificates/:file', (c) => {
  // "Certificate_1001_7.pdf" gives "pdf" and so certificate.pdf; a name of another shape gives
  // undefined and a 404.
  const kind = /^Certificate_\d+_\d+\.(jpg|pdf)$/.exec(c.req.param('file'))?.[1];
  return download(c, `certificate.${kind ?? refuse(404, 'No such certificate.')}`);
});
