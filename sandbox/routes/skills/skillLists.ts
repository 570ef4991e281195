/*
 * Answers which skills the learner has, as a whole, by price, by completion or by programme, and
 * which come from the role. Each route filters or regroups what skillAnswers returns for the
 * signed-in user.
 */
import { coverUrl } from '../../records/addresses';
import { skillAnswers } from '../../records/learnerSkills';
import type { Records } from '../../records/makeRecords';
import { refuse } from '../../server/failures';
import { routeGroup } from '../../server/routeGroup';

export const skillLists = routeGroup();

type SkillAnswer = ReturnType<typeof skillAnswers>[number];

/**
 * One module with a price makes the whole skill paid; a price of 0 does not count.
 */
const isPaid = (skill: SkillAnswer, { modules }: Records) =>
  modules.some(({ skillId, modulePrice }) => skillId === skill.skillId && modulePrice);

/**
 * Each key becomes the last fixed part of a path in the loop below, so a new entry here is a new
 * route.
 */
const lists: Record<string, typeof isPaid> = {
  getSkillsForLearner: () => true,
  getFreeSkillsForLearner: (skill, records) => !isPaid(skill, records),
  getPaidSkillsForLearner: isPaid,
  getCompletedSkillsForLearner: ({ completionPercentage }) => completionPercentage === 100,
};

// Programme 0 stands for all.
for (const [name, isListed] of Object.entries(lists))
  skillLists.get(`/api/skill/${name}/:programId{[0-9]+}`, (c) => {
    const { records, user } = c.var;
    const wanted = Number(c.req.param('programId'));
    return c.json(
      skillAnswers(records, user).filter(
        (skill) => (!wanted || skill.programId === wanted) && isListed(skill, records),
      ),
    );
  });

/** The programmes of the learner's skills. */
skillLists.get('/api/program/getProgramsForLearner', (c) => {
  const own = skillAnswers(c.var.records, c.var.user);
  const programs = own.map(({ programId, programName, programDescription }) => ({
    programId,
    name: programName,
    description: programDescription,
    imageUrl: coverUrl('program', programId),
    skillCount: own.filter((skill) => skill.programId === programId).length,
  }));
  // The map keeps one entry for each programme: skills of programmes 1, 1 and 2 give two entries,
  // with a skillCount of 2 and 1.
  return c.json([...new Map(programs.map((program) => [program.programId, program])).values()]);
});

/** Asked with HEAD, only to learn whether there are any. */
skillLists.get('/api/learner/recommendations/skills/rolebased', (c) => {
  const ofRole = skillAnswers(c.var.records, c.var.user).filter(({ isSelfEnrolled }) => !isSelfEnrolled);
  return ofRole.length ? c.json(ofRole) : refuse(404, 'Your role has no skills.');
});
