import { requestRecord } from '@/components/views/skills/requestRecord';
import { type SkillProgress, SkillService } from '@/components/views/skills/SkillService';
import { AppConfig } from '@/core/AppConfig';
import { RequestError } from '@/core/http/requestJson';
import type { Sent } from '@/models/module/ModuleJson';

/** One step of a skill's ladder. */
export interface ProficiencyLevel {
  levelId: number;
  /** Its name. */
  level: string;
  description?: string | null;
  /** The server may mark the learner's own. */
  currentProficiencyLevel?: boolean;
}

export type SkillDetails = Sent<{
  skillId: number;
  name: string;
  description: string;
  imageUrl: string;
  programCategoryName: string;
  programName: string;
  modulesCount: number;
  proficiency: ProficiencyLevel[];
}>;

type Counts = Sent<{ completedCount: number; totalCount: number }>;

/** Where the learner stands in one skill. */
export type SkillMetrics = Sent<{
  modules: Counts;
  artifacts: Counts;
  /** In hours. */
  learningHours: Sent<{ current: number; target: number }>;
  skillScore: number;
  learningAgilityScore: number;
  degree360AssessmentScore: number;
  /** Ids of levels. */
  proficiency: Sent<{ current: number; target: number; careerTarget: number }>;
}>;

export type SkillLearningProgress = SkillProgress & {
  initialProficiencyLevel?: number;
  completedLearningMinutes?: number;
  targetLearningMinutes?: number;
};

const urlOf = (path: string) =>
  AppConfig.getMicroServiceUrl(AppConfig.MicroServiceTypes.SKILL_LEARNING, `api/${path}`);

export async function fetchSkillDetails(skillId: number, signal: AbortSignal) {
  const details = await requestRecord<SkillDetails>(urlOf(`skills/skillDetails/${skillId}`), { signal });
  // A skill that the server doesn't know comes as an empty record.
  if (Object.keys(details).length === 0) throw new RequestError('unreadable');
  return details;
}

export const fetchSkillMetrics = (skillId: number, signal: AbortSignal) =>
  requestRecord<SkillMetrics>(urlOf(`skillScores/${skillId}?includeLearningMetrics=true`), { signal });

export const fetchSkillProgress = (skillId: number, signal: AbortSignal): Promise<SkillLearningProgress> =>
  SkillService.getSkillLearningHours(skillId, signal);

/** The organisation's own levels, as a ladder. */
export async function fetchLevels(signal: AbortSignal) {
  const levels = await SkillService.getLevelDescription(signal);
  return levels.map(({ level, levelName, levelDescription }): ProficiencyLevel => ({
    levelId: level,
    level: levelName,
    description: levelDescription,
  }));
}
