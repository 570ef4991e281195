import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { RatingLevelColors } from '@/theme/featureColors';

export interface SkillRating {
  skillId: number | string;
  /** 0 for not rated. */
  competencyLevel: number;
}

export function getValidProgress(total: number, done: number) {
  const ratio = done / total;
  if (!Number.isFinite(ratio)) return 0;
  return ratio <= 1 ? ratio : Number((ratio / 10).toFixed(1));
}

export const getRatingGradientBarColors = (levelCount: number) =>
  RatingLevelColors.slice(levelCount > 5 ? 0 : 1);

/** The badge beside a rating bar. `colors` is indexed by level. */
export function getValidLevelInfo(level: number, selectedLevel: number, colors: readonly string[]) {
  const shown = level || selectedLevel;
  return { levelText: shown || '-', levelBg: shown > 0 ? colors[shown] : CurrentTheme.Theme.PALEGREYTHREE };
}

/** The stop on which a slider let go at `x` comes to rest; of two equally near, the lower. */
export function getNearestPosition(positions: readonly number[], x: number) {
  const stops = [...positions].sort((a, b) => a - b);
  const distances = stops.map((stop) => Math.abs(stop - x));
  const minDifference = Math.min(...distances);
  const index = distances.indexOf(minDifference);
  return { closestValue: stops[index], index, minDifference };
}

export const isShowManagerNAToggle = (hasManager?: boolean) =>
  ApplicationConfiguration.isManagerAssesmentEnabled && !hasManager;
