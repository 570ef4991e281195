/*
 * Serves the learner's skills in several cuts, nearly all of them taken from skillAnswers for the
 * asking user. A loop turns a table of predicates into one route per list, so another list needs
 * only another entry. Programmes and role-based skills are derived from the same answers. The last
 * route looks at other people instead, joining the assessments of reportees with their names and
 * skill names.
 */
import { skillAnswers } from '../records/learnerSkills';
import type { Records } from '../records/makeRecords';
import { refuse } from '../server/failures';
import { reporteesOf } from '../server/lookUps';
import { routeGroup } from '../server/routeGroup';

export const skills = routeGroup();

type LearnerSkill = ReturnType<typeof skillAnswers>[number];

/**
 * One module with a price is enough to make a skill paid. A price of 0 counts as none.
 */
const isPaid = (skill: LearnerSkill, { modules }: Records) =>
  modules.some(({ skillId, modulePrice }) => skillId === skill.skillId && modulePrice);

const lists: Record<string, typeof isPaid> = {
  getSkillsForLearner: () => true,
  getFreeSkillsForLearner: (skill, records) => !isPaid(skill, records),
  getPaidSkillsForLearner: isPaid,
  getCompletedSkillsForLearner: ({ completionPercentage }) => completionPercentage === 100,
};

// Programme 0 stands for all.
for (const [name, isListed] of Object.entries(lists))
  skills.get(`/api/skill/${name}/:programId{[0-9]+}`, (c) => {
    const { records, user } = c.var;
    // Zero is falsy, so !wanted lets every programme through, while 12 keeps just the skills whose
    // programId is 12.
    const wanted = Number(c.req.param('programId'));
    return c.json(
      skillAnswers(records, user).filter(
        (skill) => (!wanted || skill.programId === wanted) && isListed(skill, records),
      ),
    );
  });

/** The programmes of the learner's skills. Each wears the picture of its last one. */
skills.get('/api/program/getProgramsForLearner', (c) => {
  const own = skillAnswers(c.var.records, c.var.user);
  const programs = own.map(({ programId, programName, programDescription, imageUrl }) => ({
    programId,
    name: programName,
    description: programDescription,
    imageUrl,
    skillCount: own.filter((skill) => skill.programId === programId).length,
  }));
  // A Map keeps the position of a key's first entry but the value of its last. Skills in
  // programmes 5, 8 and 5 give 5 and then 8, where 5 has a skillCount of 2 and the picture of the
  // third skill.
  return c.json([...new Map(programs.map((program) => [program.programId, program])).values()]);
});

/** Asked with HEAD, only to learn whether there are any. */
skills.get('/api/learner/recommendations/skills/rolebased', (c) => {
  const ofRole = skillAnswers(c.var.records, c.var.user).filter(({ isSelfEnrolled }) => !isSelfEnrolled);
  // A HEAD response has no body, so the status has to carry the answer.
  return ofRole.length ? c.json(ofRole) : refuse(404, 'Your role has no skills.');
});

skills.get('/svc/lxp-skill-service/v1/skill-assessments/reportees', (c) => {
  const { records } = c.var;
  // Without the query, the empty text splits into one empty item, which becomes 0, and text that
  // is no number becomes NaN. Both fail the test below, so at least one real id is required.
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
