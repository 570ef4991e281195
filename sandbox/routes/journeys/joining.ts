import type { Context } from 'hono';

import { journeyPath, placeOf } from '../../journeys/journeyAnswers';
import { inDays } from '../../records/dates';
import { JoinedBy } from '../../records/journeys';
import { findHold, holds, Origins } from '../../records/learnerSkills';
import { placeIn } from '../../records/moduleAnswers';
import { ModuleTypes, newestIdOf } from '../../records/modules';
import { checkedBody, is } from '../../server/checkedBody';
import { refuse } from '../../server/failures';
import { moduleOf } from '../../server/lookUps';
import { OWN_ADDRESS } from '../../server/ownAddress';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';
import { journeyOf } from './learning';

/** The main application's part of the journeys: who is in which, and in which of their modules. */
export const journeyJoining = routeGroup();

/** A list of one: nobody acts for others here. */
const requireOnlySelf = (c: Context<SandboxEnv>, ids: unknown[], self: unknown = c.var.user.userId) => {
  if (ids.length !== 1 || ids[0] !== self) refuse(403, 'You can only do this for yourself.');
};

// The server's spelling.
journeyJoining.get('/api/journey/isSelfEnrollableJourneyAvailabe', (c) =>
  c.json(c.var.records.journeys.some(({ isOpen, isPublished }) => isOpen && isPublished)),
);

journeyJoining.post('/api/myJourney/assignJourneyToUsers', async (c) => {
  const { records, user } = c.var;
  const { userIds, journeyId } = await checkedBody(c, {
    userIds: is.list,
    // Only an edition that belongs to one organisation knows it.
    dbpointer: is.oneOf('', records.organisation.dbPointer),
    journeyId: is.digits,
    isUserTobeNotified: is.exactly(true),
    enrollmentType: is.exactly(JoinedBy.SELF),
    logoIdentifier: is.text,
  });
  requireOnlySelf(c, userIds, String(user.userId));
  const journey = journeyOf(c, journeyId);
  if (!journey.isOpen || !journey.isPublished || placeOf(records, user, journey.journeyId))
    return c.json(false);
  records.journeyPlaces.push({
    userId: user.userId,
    journeyId: journey.journeyId,
    enrollmentType: JoinedBy.SELF,
    joinedOn: inDays(0),
  });
  return c.json(true);
});

journeyJoining.post('/api/myJourney/unAssignJourneyToUser', async (c) => {
  const { records, user } = c.var;
  const { journeyId, userIdsToRemove } = await checkedBody(c, {
    journeyId: is.digits,
    userIdsToRemove: is.list,
  });
  requireOnlySelf(c, userIdsToRemove);
  const place = placeOf(records, user, Number(journeyId));
  if (place?.enrollmentType !== JoinedBy.SELF) return c.json(false);
  records.journeyPlaces = records.journeyPlaces.filter((each) => each !== place);
  return c.json(true);
});

journeyJoining.get('/api/myJourney/getSharableLinkForJourney/:id{[0-9]+}', (c) =>
  c.json(OWN_ADDRESS + journeyPath(journeyOf(c, c.req.param('id')).journeyId)),
);

/** Enrols in a module of a journey, and in its skill. False when the learner may not. */
journeyJoining.post('/api/module/pushModulesToLearner', async (c) => {
  const { records, user } = c.var;
  const body = await checkedBody(c, {
    moduleId: is.number,
    userIds: is.list,
    isJourneyMode: is.exactly(true),
    assignUserToSkillIfNotMapped: is.exactly(true),
    enrollmentType: is.oneOf(JoinedBy.PUSH, JoinedBy.SELF),
    logoIdentifier: is.optional(is.exactly('')),
  });
  requireOnlySelf(c, body.userIds);
  const module = moduleOf(c, body.moduleId);
  if (module.moduleType === ModuleTypes.CLASSROOM) refuse(400, 'A classroom module is joined by its batch.');
  if (module.moduleType === ModuleTypes.LIVE && body.logoIdentifier !== '')
    refuse(400, 'Missing or wrong: logoIdentifier.');
  if (placeIn(records, user, module)) return c.json(true);
  if (module.refusal || module.isWithdrawn) return c.json(false);

  if (!findHold(records, user, module.skillId))
    records.learnerSkills.push(holds(user.userId, module, 0, { enrollmentType: Origins.ROLE }));
  records.enrolments.push({
    userId: user.userId,
    moduleId: newestIdOf(module),
    enrollmentType: body.enrollmentType,
    enrolledOn: inDays(0),
    isMandatory: false,
    completionPercentage: 0,
  });
  return c.json(true);
});
