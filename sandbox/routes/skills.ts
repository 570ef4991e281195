import { skillAnswers } from '../records/learnerSkills';
import { refuse } from '../server/failures';
import { reporteesOf } from '../server/lookUps';
import { routeGroup } from '../server/routeGroup';

export const skills = routeGroup();

/** Programme 0 stands for all. */
skills.get('/api/skill/getSkillsForLearner/:programId{[0-9]+}', (c) => {
  const wanted = Number(c.req.param('programId'));
  return c.json(
    skillAnswers(c.var.records, c.var.user).filter(({ programId }) => !wanted || programId === wanted),
  );
});

/** Asked with HEAD, only to learn whether there are any. */
skills.get('/api/learner/recommendations/skills/rolebased', (c) => {
  const ofRole = skillAnswers(c.var.records, c.var.user).filter(({ isSelfEnrolled }) => !isSelfEnrolled);
  return ofRole.length ? c.json(ofRole) : refuse(404, 'Your role has no skills.');
});

skills.get('/svc/lxp-skill-service/v1/skill-assessments/reportees', (c) => {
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
