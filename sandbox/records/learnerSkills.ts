import type { SkillJson } from '@/models/skill/Skill';

import { learnerModules } from './enrolments';
import type { Records } from './makeRecords';
import { competencyLevels, skills, type Skill } from './skills';
import { UserIds, type User } from './users';

const { asha, mateo, tara, leo } = UserIds;

const holds = (userId: number, { skillId }: Skill, competencyLevel: number, isSelfEnrolled = false) => ({
  userId,
  skillId,
  competencyLevel,
  /** Chosen by the learner; the others come with the role. */
  isSelfEnrolled,
});

export const makeLearnerSkills = () => [
  holds(asha, skills.safety, 2),
  holds(asha, skills.service, 3),
  holds(asha, skills.data, 1),
  holds(asha, skills.company, 2),
  holds(asha, skills.selling, 2),
  holds(asha, skills.products, 2),
  holds(asha, skills.repair, 1),
  holds(asha, skills.leading, 1, true),
  holds(mateo, skills.service, 3),
  holds(mateo, skills.data, 2),
  holds(mateo, skills.company, 3),
  holds(mateo, skills.selling, 4),
  holds(mateo, skills.leading, 2),
  holds(tara, skills.company, 4, true),
  holds(leo, skills.company, 1),
  holds(leo, skills.safety, 1),
  holds(leo, skills.data, 1),
  holds(leo, skills.products, 1),
];

/** Ratings that a learner has asked of her manager. */
export const makeSkillAssessments = () => [
  { skillAssessmentGroupId: 71, userId: asha, skillId: skills.selling.skillId, status: 'NOT_STARTED' },
  { skillAssessmentGroupId: 71, userId: asha, skillId: skills.products.skillId, status: 'NOT_STARTED' },
];

/** The user's skills, each with the user's progress through its modules. */
export function skillAnswers(records: Records, user: User) {
  const enrolled = learnerModules(records, user);
  return records.skills.flatMap((skill) => {
    const holders = records.learnerSkills.filter(({ skillId }) => skillId === skill.skillId);
    const own = holders.find(({ userId }) => userId === user.userId);
    if (!own) return [];
    const offered = records.modules.filter(({ skillId }) => skillId === skill.skillId);
    const taken = enrolled.filter(({ skillId }) => skillId === skill.skillId);
    const completed = taken.filter(({ completedOn }) => completedOn);
    return {
      ...skill,
      competencyLevel: own.competencyLevel,
      competencyLevels,
      isSelfEnrolled: own.isSelfEnrolled,
      isAccessible: true,
      // The lists show only what holds modules, which the server marks as "no skill".
      isSkill: false,
      learnersCount: holders.length,
      peersCount: holders.length - 1,
      modulesCount: taken.length,
      explorableModulesCount: offered.length - taken.length,
      completionPercentage: taken.length && Math.round((100 * completed.length) / taken.length),
    } satisfies SkillJson & { isSkill: boolean };
  });
}
