export const SkillAssessmentProviderType = {
  CODERBYTE: 'CODERBYTE',
  QUIZ: 'QUIZ',
  EVALUATION: 'EVALUATION',
  ADAPTIVE_ASSESSMENT: 'ADAPTIVE_ASSESSMENT',
  HACKEREARTH: 'HACKEREARTH',
  MERCER_METTL: 'MERCER_METTL',
  IMOCHA: 'IMOCHA',
  /** The learner's simple rating of their own skill. */
  GROWTH_SIMPLE_SKILL_ASSESSMENT: 'GROWTH_SIMPLE_SKILL_ASSESSMENT',
} as const;

export const SkillAssessmentStatus = {
  IN_PROGRESS: 'IN_PROGRESS',
  NOT_STARTED: 'NOT_STARTED',
  COMPLETED: 'COMPLETED',
} as const;
