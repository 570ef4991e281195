/*
 * Shows the asking learner's skills, pins them, and carries out an approved career step. The lists
 * come from skillAnswers and pass through wantedSkills, which applies the query's filter.
 * Completing a career step first changes its status, then adds the holds it calls for, and only
 * then reads the skills back, so that the answer includes the new ones. The same step also feeds
 * the role details of the personalised list.
 */
import { CareerStates } from '../../records/careerSteps';
import { inDays } from '../../records/dates';
import { hasSkill } from '../../records/enrolments';
import { roleScoreOf, skillScoresOf } from '../../records/learnerFigures';
import { holds, Origins, skillAnswers } from '../../records/learnerSkills';
import type { Records } from '../../records/makeRecords';
import type { User } from '../../records/users';
import { checkedBody, is } from '../../server/checkedBody';
import { checkedQuery, FLAG } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { requireSelf } from '../../server/ownData';
import { routeGroup } from '../../server/routeGroup';
import { heldSkill, SKILL_GROWTH, SKILL_LEARNING, wantedSkills } from './heldSkill';

/** The learner's own skills, with their pins and scores, and the step to the next role. */
export const mySkills = routeGroup();

mySkills.get(`${SKILL_LEARNING}/skills/user/:userId/program-category`, (c) => {
  requireSelf(c, c.req.param('userId'));
  // Called for its check alone. The result is dropped, and wantedSkills checks its own flag
  // separately.
  checkedQuery(c, { includeAssessmentDetails: /^true$/ });
  return c.json(wantedSkills(c, skillAnswers(c.var.records, c.var.user)));
});

mySkills.get(`${SKILL_LEARNING}/skills/personalised`, (c) => {
  const { records, user } = c.var;
  const { includeUserRoleInfo } = checkedQuery(c, { includeUserRoleInfo: FLAG });
  // The flag is text, so it is compared with 'true'; a plain truth test would accept 'false' as
  // well.
  return c.json({
    skills: wantedSkills(c, skillAnswers(records, user)),
    roleDetails: includeUserRoleInfo === 'true' ? roleDetailsOf(records, user) : null,
  });
});

mySkills.post(`${SKILL_LEARNING}/skills/:skillId/user/:userId/is-pinned`, async (c) => {
  const hold = heldSkill(c);
  hold.isSkillPinned = (await checkedBody(c, { isSkillPinned: is.flag })).isSkillPinned;
  return c.json(true);
});

mySkills.get(`${SKILL_LEARNING}/skillScores`, (c) => c.json(skillScoresOf(c.var.records, c.var.user)));

mySkills.put(`${SKILL_GROWTH}/career-progression/complete`, (c) => {
  const { records, user } = c.var;
  const step = findCareerStep(records, user);
  // Having no step and having one in another status end in the same refusal. Since the status
  // moves on below, repeating the request is refused here too.
  if (step?.status !== CareerStates.APPROVED) refuse(409, 'You have no approved request.');

  step.status = CareerStates.UPSKILLING;
  const origin = { enrollmentType: Origins.CAREER, careerSkillEnrolledOn: inDays(0) };
  // Skills held already keep their level and origin. New ones start at level 0, which counts as
  // unrated, so the first score given can set the level.
  for (const skillId of step.skillIds)
    if (!hasSkill(records, user, skillId))
      records.learnerSkills.push(holds(user.userId, { skillId }, 0, origin));
  // Filtered by the step's skillIds, not by what was just added, so skills the learner held before
  // are listed too.
  return c.json({
    managerComments: step.managerComments,
    targetRoleName: step.targetRoleName,
    skills: skillAnswers(records, user).filter(({ skillId }) => step.skillIds.includes(skillId)),
  });
});

/**
 * Takes the first step found for the user, so a later one in the list would not be seen.
 */
const findCareerStep = ({ careerSteps }: Records, user: User) =>
  careerSteps.find(({ userId }) => userId === user.userId);

/**
 * A learner without a career step still gets the full set of fields, with the status NONE and
 * isMappingAvailable false.
 */
function roleDetailsOf(records: Records, user: User) {
  const step = findCareerStep(records, user);
  return {
    role: user.roleName,
    roleScore: roleScoreOf(records, user),
    isCareerProgressionAvailable: true,
    careerProgressionStatus: step?.status ?? CareerStates.NONE,
    isMappingAvailable: step?.isMappingAvailable ?? false,
  };
}
