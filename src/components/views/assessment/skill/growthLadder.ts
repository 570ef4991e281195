import { MAX_SKILL_PROGRESS, TOP_LEVEL } from '@/components/views/skills/mySkills/row/skillCardRules';

import type { SkillLearningProgress } from './skillPageService';

/** The level whose description shows first: the next one to reach. */
export const nextLevel = (current: number) => Math.min(current + 1, TOP_LEVEL);

export const growthPercentage = ({ currentProficiencyLevel, progressPercentage }: SkillLearningProgress) =>
  currentProficiencyLevel === TOP_LEVEL ? MAX_SKILL_PROGRESS : (progressPercentage ?? 0);

/** How much of the way from a level to the next one is filled. */
export function filledAfter(level: number, progress: SkillLearningProgress, percentage: number) {
  const { currentProficiencyLevel: current = 0, initialProficiencyLevel: initial = current } = progress;
  if (level === current) return percentage;
  return level >= initial && level < current ? MAX_SKILL_PROGRESS : 0;
}

/** The level after which the percentage stands; none for a way that hasn't begun, or wasn't gone here. */
export function taggedLevel(
  { currentProficiencyLevel: current, initialProficiencyLevel: initial }: SkillLearningProgress,
  percentage: number,
) {
  if (percentage <= 1 || initial === TOP_LEVEL) return undefined;
  return current === TOP_LEVEL ? TOP_LEVEL - 1 : current;
}
