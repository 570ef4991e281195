import { competencyLevels, skills } from './skills';

/** Who assesses a skill. A skill carries the number, a pending assessment the name. */
export const AssessmentTypes = {
  CODERBYTE: 1,
  QUIZ: 2,
  EVALUATION: 3,
  ADAPTIVE_ASSESSMENT: 4,
  HACKEREARTH: 5,
  MERCER_METTL: 6,
  IMOCHA: 7,
  GROWTH_SIMPLE_SKILL_ASSESSMENT: 8,
} as const;

export const AssessmentStates = { PENDING: 0, COMPLETED: 1, AWAITING: 2 } as const;

const { CODERBYTE, QUIZ, EVALUATION, ADAPTIVE_ASSESSMENT, HACKEREARTH, MERCER_METTL, IMOCHA } =
  AssessmentTypes;
const { GROWTH_SIMPLE_SKILL_ASSESSMENT } = AssessmentTypes;

const assessors: Record<number, number> = {
  [skills.safety.skillId]: QUIZ,
  [skills.data.skillId]: EVALUATION,
  [skills.products.skillId]: IMOCHA,
  [skills.repair.skillId]: ADAPTIVE_ASSESSMENT,
  [skills.routes.skillId]: ADAPTIVE_ASSESSMENT,
  [skills.diagnostics.skillId]: EVALUATION,
  [skills.spreadsheets.skillId]: CODERBYTE,
};

export const assessmentTypeOf = (skillId: number) => assessors[skillId] ?? GROWTH_SIMPLE_SKILL_ASSESSMENT;

export const scoreOfLevel = (level: number) => (100 * level) / competencyLevels.length;

export const levelOfScore = (score: number) => Math.max(1, Math.round(score / scoreOfLevel(1)));

/** Those that are taken on another company's site. */
export const isOutside = (assessmentType: number) =>
  [CODERBYTE, HACKEREARTH, MERCER_METTL, IMOCHA].some((type) => type === assessmentType);

/** An assessment that a learner has started, to get a score. */
export interface SkillAttempt {
  assessmentId: number;
  userId: number;
  skillId: number;
  assessmentType: number;
  /** Of one that is taken on the evaluation page. */
  run?: { evaluationId: number; evaluationRunId: number };
  /** What was answered there. */
  ratedLevel?: number;
  isComplete?: boolean;
}
