/*
 * Answers questions about the catalogue and its providers, and lets a learner leave a module.
 * Leaving is the one route here that changes the records; the others read them, or check a body
 * and confirm it.
 */
import { catalogueAnswer, EnrolledBy } from '../../records/enrolments';
import { isHosted } from '../../records/modules';
import { partnerAnswer, partners } from '../../records/partners';
import { jsonBody, refuse } from '../../server/failures';
import { enrolmentOf, moduleOf } from '../../server/lookUps';
import { OWN_ADDRESS } from '../../server/ownAddress';
import { routeGroup } from '../../server/routeGroup';

export const modules = routeGroup();

modules.get('/api/module/getAllProviders', (c) => c.json(Object.values(partners).map(partnerAnswer)));

/** For the benchmark only: no real call lists the whole catalogue. */
modules.get('/api/sandbox/catalogue', (c) => c.json(catalogueAnswer(c.var.records, c.var.user)));

modules.get('/api/module/getSharableLinkForModule/', (c) =>
  c.json(`${OWN_ADDRESS}/web/#!/module/${moduleOf(c, c.req.query('moduleId')).moduleId}/details`),
);

modules.post('/api/module/unEnrollLearner', async (c) => {
  const { records, user } = c.var;
  const { moduleId, participantId } = await jsonBody<{ moduleId: number; participantId: number }>(c);
  if (participantId !== user.userId) refuse(403, 'You can only un-enrol yourself.');
  // The screen of a classroom asks without it.
  const isHostedModule = c.req.query('isHostedModule') ?? 'false';
  // The query holds text, so the flag is compared as 'true' or 'false'; another spelling such as
  // 'True' is refused.
  if (isHostedModule !== String(isHosted(moduleOf(c, moduleId)))) refuse(400, 'Is the module hosted or not?');
  const enrolment = enrolmentOf(c, moduleId);
  // An enrolment that the user made can be dropped at will, one made by others only while it is
  // still on the waiting list.
  if (enrolment.enrollmentType !== EnrolledBy.SELF && !enrolment.isInWaitlist)
    refuse(403, 'This module was assigned to you.');

  // Compared by identity, so exactly the entry found above goes, even if another has equal fields.
  records.enrolments = records.enrolments.filter((entry) => entry !== enrolment);
  return c.json(true);
});

/** What a learner did with a recommendation. It is kept in the request log only. */
modules.post('/api/module/logModuleAction', async (c) => {
  const { action, itemType, itemId } = await jsonBody<{ action: string; itemType: string; itemId: unknown }>(
    c,
  );
  // The test is for truthiness, so an itemId of 0 and an empty text count as missing.
  if (!action || !itemType || !itemId) refuse(400, 'action, itemType and itemId are needed.');
  return c.json(true);
});
