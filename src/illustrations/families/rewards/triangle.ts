import { anglesAround, type Point, pointAt } from '@/illustrations/outlines';

/** A piece of confetti. Its place decides how it is turned, so that no two lie alike. */
export const triangle = (center: Point, radius: number) =>
  `M${anglesAround(3, center[0] * 7)
    .map((angle) => pointAt(center, radius, angle))
    .join('L')}Z`;
