/** Why a skill is on the learner's list: its `enrollmentType`. Modules and journeys count otherwise. */
export const SkillOriginTypes = {
  ROLE_BASED_SKILL: 1,
  INTEREST_BASED_SKILL: 2,
  CAREER_BASED_SKILL: 3,
  USER_ADDED_SKILL: 4,
} as const;

/** The programme categories that have colours of their own. */
export const MySkillsProgramCategories = {
  MINDSET: 'Mindsets',
  LEADERSHIP_SKILLS: 'Leadership Skills',
  FUNCTIONAL_SKILLS: 'Functional Skills',
  DIGITAL_TOOLS: 'Digital Tools',
} as const;

/** Of a learner's assessment. What is `AWAITING` waits for the manager. */
export const AssessmentState = { PENDING: 0, COMPLETED: 1, AWAITING: 2 } as const;

/** Who assesses a learner's skill. Pending assessments name the same in words: `SkillAssessmentProviderType`. */
export const SkillAssessmentTypes = {
  CODERBYTE: 1,
  QUIZ: 2,
  EVALUATION: 3,
  ADAPTIVE_ASSESSMENT: 4,
  HACKEREARTH: 5,
  MERCER_METTL: 6,
  IMOCHA: 7,
  GROWTH_SIMPLE_SKILL_ASSESSMENT: 8,
} as const;

/** For `orderBy` and `orderByType` in a manager's lists of assessment requests. */
export const SkillAssessmentRequestSortKeys = {
  REQUESTED_ON: 'requestedOn',
  STATUS: 'status',
  ASC: 'asc',
  DESC: 'desc',
} as const;
