import { SkillAssessmentUtils } from '@/models/skillAssessment/SkillAssessmentUtils';

interface LevelScale {
  /** Of the row of labels, which share it equally. */
  width: number;
  topLevel: number;
  isRightToLeft: boolean;
}

/** How far a level's tick is from the start of the scale. */
export const tickOf = (level: number, { width, topLevel }: LevelScale) =>
  ((level + 0.5) * width) / (topLevel + 1);

/** Touches are measured from the left in every language. Turns either measure into the other. */
export const turned = (x: number, { width, isRightToLeft }: LevelScale) => (isRightToLeft ? width - x : x);

/** The level whose label is nearest to a touch; of two equally near, the left one. */
export function levelAt(x: number, scale: LevelScale) {
  const positions = Array.from({ length: scale.topLevel + 1 }, (_, level) =>
    turned(tickOf(level, scale), scale),
  );
  const { closestValue } = SkillAssessmentUtils.getNearestPosition(positions, x);
  return Math.max(0, positions.indexOf(closestValue ?? NaN));
}
