/*
 * Builds lobed badges with a mark cut out of the middle. Outline and marks share one system 90
 * units across, and `seal` scales them together to the size wanted.
 */
import { Path } from 'react-native-svg';

import type { Drawing, Family } from '@/illustrations/Drawing';
import { anglesAround, pointAt } from '@/illustrations/outlines';

import { barAndDot } from './cutOuts';

// All in the units of the largest seal, 90 across.
const at = (radius: number, degrees: number) => pointAt([45, 45], radius, degrees);

/**
 * Each lobe bulges towards radius 50.1 and dips towards 37.4, and those are control points: the
 * curve itself peaks near 44.6, inside the 45 available. A lobe ends at its angle + 30, which is
 * the next one's angle - 15, so the outline closes without a gap.
 */
const LOBES = `M${at(40.5, -15)}${anglesAround(8)
  .map(
    (angle) =>
      `Q${at(50.1, angle)} ${at(40.5, angle + 15)}Q${at(37.4, angle + 22.5)} ${at(40.5, angle + 30)}`,
  )
  .join('')}Z`;

const TICK =
  'M27.3 49.4a3.19 3.19 0 0 1 4.5-4.5l7.3 7.3l19.1-19.1a3.19 3.19 0 0 1 4.5 4.5L41.4 59a3.19 3.19 0 0 1-4.5 0Z';
const EXCLAMATION_MARK = barAndDot(22.7, 51.4, 3.2, [45, 62.5], 4.8);
const SMALL_I = barAndDot(39, 67, 4, [45, 28], 5.2);

/** An eight-lobed badge through whose mark the ground shows. */
const seal = (side: number, color: string, mark: string): Drawing => ({
  canvas: [side, side],
  size: 'fixed',
  shapes: () => <Path d={LOBES + mark} fill={color} fillRule="evenodd" transform={`scale(${side / 90})`} />,
});

export const seals = {
  attendanceSuccess: { ...seal(90, '#3AB876', TICK), takesStyle: true },
  attendanceFail: { ...seal(90, '#DA3832', EXCLAMATION_MARK), takesStyle: true },
  infoBanner: { ...seal(22, '#4285F6', SMALL_I), takesStyle: true },
  exclamation: seal(22, '#EA8701', barAndDot(22, 52, 4, [45, 63.5], 5.2)),
} satisfies Family;
