import type { Context } from 'hono';

import { findHold, Origins, type LearnerSkill } from '../../records/learnerSkills';
import { SettingIds } from '../../records/settings';
import { AssessmentStates, AssessmentTypes } from '../../records/skillAssessments';
import { isLevel } from '../../records/skills';
import { is } from '../../server/checkedBody';
import { jsonList, refuse } from '../../server/failures';
import { reporteesOf } from '../../server/lookUps';
import { membersOf } from '../../server/parsed';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';
import { holdOf, SKILL_GROWTH } from './heldSkill';

const ASSESSMENTS = `${SKILL_GROWTH}/skill-assessments`;

/** The levels that learners give themselves, and those that they ask of their managers. */
export const ratings = routeGroup();

/** Asked with HEAD. */
ratings.get(`${ASSESSMENTS}/manager-assigned`, (c) =>
  c.var.user.managerId ? c.body(null, 204) : refuse(404, 'You have no manager.'),
);

ratings.get(`${ASSESSMENTS}/pending`, (c) =>
  c.json(
    assessable(c)
      .filter(isPending)
      .map(({ skillId, skillName, competencyLevel, assessmentType }) => ({
        skillId,
        skillName,
        competencyLevel,
        assessmentType: Object.entries(AssessmentTypes).find(([, type]) => type === assessmentType)?.[0],
      })),
  ),
);

ratings.get(`${ASSESSMENTS}/completion-metrics`, (c) => {
  const all = assessable(c);
  const pendingAssessmentsCount = all.filter(isPending).length;
  return c.json({ completedAssessmentsCount: all.length - pendingAssessmentsCount, pendingAssessmentsCount });
});

/** All or none. Where managers assess, the level of a role's skill waits for the manager's word. */
ratings.post(ASSESSMENTS, async (c) => {
  const { records, user } = c.var;
  const rated = (await jsonList(c)).map((entry) => checkedRating(c, entry));
  if (!rated.length) refuse(400, 'There is nothing to save.');

  const skillAssessmentGroupId =
    Math.max(0, ...records.skillAssessments.map((entry) => entry.skillAssessmentGroupId)) + 1;
  for (const { hold, competencyLevel } of rated)
    if (needsManager(c, hold)) {
      hold.status = AssessmentStates.AWAITING;
      const request = { skillAssessmentGroupId, userId: user.userId, skillId: hold.skillId };
      records.skillAssessments.push({
        ...request,
        status: 'NOT_STARTED',
        learnerCompetencyLevel: competencyLevel,
      });
    } else Object.assign(hold, { competencyLevel, status: AssessmentStates.COMPLETED });
  return c.json(true);
});

ratings.get(`${ASSESSMENTS}/reportees`, (c) => {
  const { records } = c.var;
  const groupIds = (c.req.query('skillAssessmentGroupIds') ?? '').split(',').map(Number);
  if (!groupIds.every((id) => id > 0)) refuse(400, 'skillAssessmentGroupIds must be numbers.');

  const items = reporteesOf(c).flatMap(({ userId, firstName, lastName }) =>
    records.skillAssessments
      .filter((entry) => entry.userId === userId && groupIds.includes(entry.skillAssessmentGroupId))
      .map((entry) => ({
        ...entry,
        userFullName: `${firstName} ${lastName}`,
        skillName: records.skills.find(({ skillId }) => skillId === entry.skillId)?.name,
      })),
  );
  return c.json({ items });
});

/** Only the skills of the maker's catalogue are rated. */
const assessable = ({ var: { records, user } }: Context<SandboxEnv>) =>
  records.skills.flatMap(({ skillId, name, tovrinSkillId }) => {
    const hold = findHold(records, user, skillId);
    return hold && tovrinSkillId ? { ...hold, skillName: name } : [];
  });

const isPending = ({ competencyLevel, status }: LearnerSkill) =>
  !competencyLevel && status === AssessmentStates.PENDING;

function needsManager(c: Context<SandboxEnv>, { enrollmentType }: LearnerSkill) {
  const setting = membersOf(c.var.records.organisation.settings[SettingIds.SKILL_SCORE_CONFIGURATION]);
  return enrollmentType === Origins.ROLE && !!membersOf(setting.managerAssesmentConfiguration).isEnabled;
}

function checkedRating(c: Context<SandboxEnv>, entry: unknown) {
  const { skillId, competencyLevel } = membersOf(entry);
  if (!is.number(skillId) || !isLevel(competencyLevel))
    refuse(400, 'A rating needs a skillId and a competencyLevel.');
  const hold = holdOf(c, skillId);
  if (hold.assessmentType !== AssessmentTypes.GROWTH_SIMPLE_SKILL_ASSESSMENT)
    refuse(400, 'This skill is assessed in another way.');
  if (hold.status === AssessmentStates.AWAITING) refuse(409, 'Your manager has yet to rate this skill.');
  if (needsManager(c, hold) && !c.var.user.managerId) refuse(409, 'You have no manager.');
  return { hold, competencyLevel };
}
