import type { SkillJson } from '@/models/skill/Skill';

import { learnerModules } from './enrolments';
import type { Records } from './makeRecords';
import { AssessmentStates, assessmentTypeOf, AssessmentTypes } from './skillAssessments';
import { competencyLevels, skills, type Skill } from './skills';
import { UserIds, type User } from './users';

const { asha, mateo, tara, leo } = UserIds;

export const Origins = { ROLE: 1, INTEREST: 2, CAREER: 3, ADDED: 4 } as const;

/** What everybody is within a skill. The app sends it back to leave one. */
export const SKILL_ROLE = 'Learner';

/** One learner's hold of one skill, in the server's field names. */
export interface LearnerSkill {
  userId: number;
  skillId: number;
  /** 0 until it has been rated. */
  competencyLevel: number;
  /** Where the learner's growth began, if not at the present level. */
  initialProficiencyLevel?: number;
  enrollmentType: number;
  careerSkillEnrolledOn?: string;
  isSkillPinned: boolean;
  assessmentType: number;
  /** Of the assessment. */
  status: number;
  toAllowSelfAssessment: boolean;
  currentSkillScore: number | null;
  previousSkillScore: number;
  /** In place of those that follow from the modules. */
  learningHours?: { current: number; target: number };
}

export function holds(
  userId: number,
  { skillId }: Pick<Skill, 'skillId'>,
  competencyLevel: number,
  details: Partial<LearnerSkill> = {},
): LearnerSkill {
  const assessmentType = assessmentTypeOf(skillId);
  return {
    userId,
    skillId,
    competencyLevel,
    enrollmentType: Origins.ROLE,
    isSkillPinned: false,
    assessmentType,
    status: AssessmentStates.PENDING,
    // A simple rating gives a level, never a score.
    toAllowSelfAssessment: assessmentType !== AssessmentTypes.GROWTH_SIMPLE_SKILL_ASSESSMENT,
    currentSkillScore: null,
    previousSkillScore: 0,
    ...details,
  };
}

const chosen = { enrollmentType: Origins.INTEREST };

const scored = (currentSkillScore: number, previousSkillScore = 0) => ({
  currentSkillScore,
  previousSkillScore,
  status: AssessmentStates.COMPLETED,
});

export const makeLearnerSkills = () => [
  holds(asha, skills.safety, 2, scored(80, 72)),
  holds(asha, skills.service, 3, scored(0)),
  holds(asha, skills.data, 1),
  holds(asha, skills.company, 2, scored(60, 65)),
  holds(asha, skills.selling, 0, { status: AssessmentStates.AWAITING }),
  holds(asha, skills.products, 2),
  // Last year's score has run out.
  holds(asha, skills.repair, 0, { previousSkillScore: 75 }),
  holds(asha, skills.leading, 0, chosen),
  holds(mateo, skills.service, 3, scored(74, 70)),
  holds(mateo, skills.data, 2, scored(32)),
  holds(mateo, skills.company, 3, scored(81, 81)),
  holds(mateo, skills.selling, 5, scored(93, 88)),
  holds(mateo, skills.leading, 0),
  holds(tara, skills.company, 4, { ...chosen, ...scored(90) }),
  holds(leo, skills.company, 1, scored(44)),
  holds(leo, skills.safety, 1),
  holds(leo, skills.data, 1),
  holds(leo, skills.products, 1),
];

export const findHold = ({ learnerSkills }: Records, user: User, skillId: number) =>
  learnerSkills.find((held) => held.userId === user.userId && held.skillId === skillId);

export const isOwnChoice = ({ enrollmentType }: LearnerSkill) =>
  enrollmentType === Origins.INTEREST || enrollmentType === Origins.ADDED;

/** The many at Acme who have no records here. */
const colleaguesWith = (skillId: number) => 40 + ((skillId * 37) % 150);

/** Every skill of the catalogue, with the user's place and progress in those that the user holds. */
export function catalogueSkillAnswers(records: Records, user: User) {
  const enrolled = learnerModules(records, user);
  return records.skills.map((skill) => {
    const own = findHold(records, user, skill.skillId);
    const holders = records.learnerSkills.filter(({ skillId }) => skillId === skill.skillId);
    const learnersCount = holders.length + colleaguesWith(skill.skillId);
    const offered = records.modules.filter(({ skillId }) => skillId === skill.skillId);
    const taken = enrolled.filter(({ skillId }) => skillId === skill.skillId);
    const completed = taken.filter(({ completedOn }) => completedOn);
    const { userId, initialProficiencyLevel, learningHours, ...hold } = own ?? {
      competencyLevel: 0,
      currentSkillScore: null,
    };
    return {
      ...skill,
      ...hold,
      competencyLevels,
      isEnrolled: !!own,
      isSelfEnrolled: !!own && isOwnChoice(own),
      userSkillRoleName: own ? SKILL_ROLE : '',
      isAccessible: true,
      // The lists show only what holds modules, which the server marks as "no skill".
      isSkill: false,
      learnersCount,
      peersCount: learnersCount - Number(!!own),
      modulesCount: taken.length,
      explorableModulesCount: offered.length - taken.length,
      completionPercentage: taken.length && Math.round((100 * completed.length) / taken.length),
    } satisfies SkillJson & Record<'isEnrolled' | 'userSkillRoleName', unknown>;
  });
}

export const skillAnswers = (records: Records, user: User) =>
  catalogueSkillAnswers(records, user).filter(({ isEnrolled }) => isEnrolled);
