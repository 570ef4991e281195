/*
 * Holds a learner's level in a skill and measures progress by the minutes of its modules. The
 * patch route sets the current level; the update route then records that level as the initial one.
 * Both read routes rely on progressOf, which returns undefined where there is nothing to report,
 * and each decides for itself what that means.
 */
import { learnerModules } from '../../records/enrolments';
import { findHold } from '../../records/learnerSkills';
import type { Records } from '../../records/makeRecords';
import { competencyLevels } from '../../records/skills';
import type { User } from '../../records/users';
import { is } from '../../server/checkedBody';
import { jsonList, refuse } from '../../server/failures';
import { routeGroup } from '../../server/routeGroup';
import { bareLevel, heldSkill, holdOf, SKILL_GROWTH, SKILL_LEARNING } from './heldSkill';

/** A learner's level in a skill, and the way to the next. */
export const growth = routeGroup();

growth.get('/svc/evaluations/api/skills/competency-levels', (c) => c.json(competencyLevels));

growth.patch(`${SKILL_LEARNING}/skills/:skillId/users/:userId/competencyLevel`, async (c) => {
  const hold = heldSkill(c);
  // A body that is no level is refused before the assignment, so the hold keeps its old level. The
  // initial level isn't touched here.
  hold.competencyLevel = await bareLevel(c);
  return c.json(true);
});

growth.post(`${SKILL_LEARNING}/skills/:skillId/users/:userId/skill-progress/update`, async (c) => {
  const hold = heldSkill(c);
  const level = await bareLevel(c);
  // The level sent must equal the one held, so a new level has to be patched in first. With level
  // 2 held, only a body of 2 is accepted.
  if (level !== hold.competencyLevel) refuse(409, 'This is not your level in this skill.');
  hold.initialProficiencyLevel = level;
  return c.json(true);
});

growth.post(`${SKILL_GROWTH}/skill-progress/bulk`, async (c) => {
  const skillIds = await jsonList(c);
  if (!skillIds.every(is.number)) refuse(400, 'The body must be a list of skill ids.');
  // Skills without progress drop out, so the answer can be shorter than the list sent.
  return c.json(skillIds.flatMap((skillId) => progressOf(c.var.records, c.var.user, skillId) ?? []));
});

growth.get(`${SKILL_GROWTH}/skill-progress/:skillId`, (c) => {
  // Separates the refusals: an unknown skill gives 404 and one not held gives 403, before progress
  // is considered.
  const { skillId } = holdOf(c, c.req.param('skillId'));
  return c.json(progressOf(c.var.records, c.var.user, skillId) ?? refuse(404, 'This skill has no progress.'));
});

/**
 * Rounds the sum, not the parts: two modules of 1.4 minutes give 3, where rounding each would give
 * 2.
 */
const minutesOf = (modules: { estimatedTime: number }[]) =>
  Math.round(modules.reduce((total, { estimatedTime }) => total + estimatedTime, 0));

/** Kept for the rated skills of the maker's catalogue. The learner's modules lead to the next level. */
function progressOf(records: Records, user: User, skillId: number) {
  const hold = findHold(records, user, skillId);
  const skill = records.skills.find((each) => each.skillId === skillId);
  // A level of 0 counts as not rated, just like a missing one.
  if (!hold?.competencyLevel || !skill?.tovrinSkillId) return undefined;

  const taken = learnerModules(records, user).filter((module) => module.skillId === skillId);
  const targetLearningMinutes = minutesOf(taken);
  const completedLearningMinutes = minutesOf(taken.filter(({ completedOn }) => completedOn));
  // With no target minutes, && stops at 0 and avoids dividing by zero. Otherwise 45 of 120 minutes
  // make 37.5, which is rounded to 38.
  return {
    skillId,
    currentProficiencyLevel: hold.competencyLevel,
    initialProficiencyLevel: hold.initialProficiencyLevel ?? hold.competencyLevel,
    progressPercentage:
      targetLearningMinutes && Math.round((100 * completedLearningMinutes) / targetLearningMinutes),
    completedLearningMinutes,
    targetLearningMinutes,
  };
}
