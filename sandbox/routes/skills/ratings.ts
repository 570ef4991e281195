/*
 * Lets learners rate their own skills and shows what is left to rate. Each posted entry goes
 * through checkedRating, which finds the learner's hold on the skill, and the handler then writes
 * into those holds directly. Skills that needsManager picks out get no level yet: they are
 * gathered in one assessment group under the learner's manager, who answers it through
 * reporteeRatings.ts. The pending list, the counts and checkedRating all draw on assessable.
 */
import type { Context } from 'hono';

import { askedLevels, GroupStates } from '../../records/assessmentGroups';
import { inDays } from '../../records/dates';
import { Origins, type LearnerSkill } from '../../records/learnerSkills';
import { skillNameOf } from '../../records/roleSkills';
import { SettingIds } from '../../records/settings';
import { AssessmentStates, AssessmentTypes, isOutside } from '../../records/skillAssessments';
import { isLevel } from '../../records/skills';
import { is } from '../../server/checkedBody';
import { jsonList, refuse } from '../../server/failures';
import { membersOf } from '../../server/parsed';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';
import { holdOf, SKILL_GROWTH } from './heldSkill';

export const ASSESSMENTS = `${SKILL_GROWTH}/skill-assessments`;

/** The levels that learners give themselves. */
export const ratings = routeGroup();

/** Asked with HEAD. */
ratings.get(`${ASSESSMENTS}/manager-assigned`, (c) =>
  c.var.user.managerId ? c.body(null, 204) : refuse(404, 'You have no manager.'),
);

// The stored assessmentType is turned back into its key in AssessmentTypes; a value without a key
// becomes undefined, which JSON leaves out.
ratings.get(`${ASSESSMENTS}/pending`, (c) =>
  c.json(
    assessable(c)
      .filter(isPending)
      .map(({ skillId, competencyLevel, assessmentType }) => ({
        skillId,
        skillName: skillNameOf(c.var.records, skillId),
        competencyLevel,
        assessmentType: Object.entries(AssessmentTypes).find(([, type]) => type === assessmentType)?.[0],
      })),
  ),
);

// A level that waits for the manager counts as completed here, since its status is no longer
// PENDING. A pending hold that isPending turns down is in neither count.
ratings.get(`${ASSESSMENTS}/completion-metrics`, (c) =>
  c.json({
    completedAssessmentsCount: assessable(c).filter(({ status }) => status !== AssessmentStates.PENDING)
      .length,
    pendingAssessmentsCount: assessable(c).filter(isPending).length,
  }),
);

/** All or none. Where managers assess, the level of a role's skill waits for the manager's word. */
ratings.post(ASSESSMENTS, async (c) => {
  const { records, user } = c.var;
  // Every entry is checked before the first hold changes, so one bad entry leaves the records as
  // they were.
  const rated = (await jsonList(c)).map((entry) => checkedRating(c, entry));
  if (!rated.length) refuse(400, 'There is nothing to save.');
  // The set compares hold objects, so checkedRating must hand out the records' own holds and no
  // copies. Skill 18 sent twice gives a set of 1 for 2 entries.
  if (new Set(rated.map(({ hold }) => hold)).size < rated.length) refuse(400, 'A skill is rated twice.');

  const asked = rated.filter(({ hold }) => needsManager(c, hold));
  // An awaiting hold keeps its old competencyLevel; the learner's own figure goes only into the
  // group below.
  for (const { hold, competencyLevel } of rated)
    Object.assign(
      hold,
      needsManager(c, hold)
        ? { status: AssessmentStates.AWAITING }
        : { competencyLevel, status: AssessmentStates.COMPLETED },
    );
  if (asked.length) {
    // The leading 0 makes the first id 1; without it, Math.max of an empty list is -Infinity.
    const skillAssessmentGroupId =
      Math.max(0, ...records.assessmentGroups.map((group) => group.skillAssessmentGroupId)) + 1;
    records.assessmentGroups.push({
      skillAssessmentGroupId,
      userId: user.userId,
      managerId: user.managerId!,
      status: GroupStates.NOT_STARTED,
      requestedOn: inDays(0),
      levels: askedLevels(
        skillAssessmentGroupId,
        asked.map(({ hold, competencyLevel }) => ({
          skillId: hold.skillId,
          learnerCompetencyLevel: competencyLevel,
        })),
      ),
    });
  }
  return c.json(true);
});

/** The role's own skills, and those of the maker's catalogue. */
const assessable = ({ var: { records, user } }: Context<SandboxEnv>) => [
  ...records.skills
    .filter(({ tovrinSkillId }) => tovrinSkillId)
    .flatMap(({ skillId }) =>
      records.learnerSkills.filter((hold) => hold.userId === user.userId && hold.skillId === skillId),
    ),
  ...records.heldRoleSkills.filter(({ userId }) => userId === user.userId),
];

/** An outside provider tests whoever has a level already, too. All other tests are begun from their skill. */
function isPending({ competencyLevel, status, assessmentType }: LearnerSkill) {
  if (status !== AssessmentStates.PENDING) return false;
  const isRating = assessmentType === AssessmentTypes.GROWTH_SIMPLE_SKILL_ASSESSMENT;
  // With status PENDING and level 3, a simple rating is not pending, but an outside test is.
  return isRating ? !competencyLevel : isOutside(assessmentType);
}

function needsManager(c: Context<SandboxEnv>, { enrollmentType }: LearnerSkill) {
  const setting = membersOf(c.var.records.organisation.settings[SettingIds.SKILL_SCORE_CONFIGURATION]);
  return enrollmentType === Origins.ROLE && !!membersOf(setting.managerAssesmentConfiguration).isEnabled;
}

function checkedRating(c: Context<SandboxEnv>, entry: unknown) {
  const { skillId, competencyLevel } = membersOf(entry);
  if (!is.number(skillId) || !isLevel(competencyLevel))
    refuse(400, 'A rating needs a skillId and a competencyLevel.');
  // What assessable does not list, such as a skill without a tovrinSkillId, is left to holdOf.
  const hold = assessable(c).find((each) => each.skillId === skillId) ?? holdOf(c, skillId);
  if (hold.assessmentType !== AssessmentTypes.GROWTH_SIMPLE_SKILL_ASSESSMENT)
    refuse(400, 'This skill is assessed in another way.');
  if (hold.status === AssessmentStates.AWAITING) refuse(409, 'Your manager has yet to rate this skill.');
  if (hold.status === AssessmentStates.COMPLETED) refuse(409, 'This skill has been rated.');
  // Refused here, before anything is written, so that the group pushed later can rely on
  // managerId.
  if (needsManager(c, hold) && !c.var.user.managerId) refuse(409, 'You have no manager.');
  return { hold, competencyLevel };
}
