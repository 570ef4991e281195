import { frame, mapPath } from '@/illustrations/figure/geometry';
import { type Point, pointAt } from '@/illustrations/outlines';

export const LEAF_HALVES = ['M0 0C.2 -.3 .7 -.3 1 0Z', 'M0 0C.2 .3 .7 .3 1 0Z'] as const;

interface Branch {
  center: Point;
  radius: number;
  /** Where the pairs of leaves grow, clockwise up the left side. */
  angles: number[];
  leafLength: number;
}

/** The leaves of a laurel branch that follows a circle, with one more at its tip. */
export function laurel({ center, radius, angles, leafLength }: Branch, leaf = LEAF_HALVES.join('')) {
  const grown = (angle: number, spread: number) =>
    mapPath(leaf, frame(pointAt(center, radius, angle), angle + 90 + spread, leafLength));
  const tip = angles.at(-1)! + (leafLength / radius) * 22;
  return angles.map((angle) => grown(angle, -40) + grown(angle, 44)).join('') + grown(tip, 4);
}
