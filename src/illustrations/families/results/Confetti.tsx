/*
 * Scatters small strokes around a centre as one path in one colour. Five shapes are dealt out in
 * turn to fixed places, and each is turned differently.
 */
import { Path } from 'react-native-svg';

import { frame, mapPath } from '@/illustrations/figure/geometry';
import type { Point } from '@/illustrations/outlines';

const PIECES = [
  'M-12 2Q-8 -8 -2 0Q4 8 12 -3',
  'M0 0L1 0',
  'M-8 3Q0 -7 8 3',
  'M-5 0L5 0',
  'M-3 -3L3 -3L3 3L-3 3Z',
];

/** Around the middle of the picture, which is left to its subject. */
// prettier-ignore
const PLACES = [
  [-205, -150], [-150, -215], [-110, -250], [-160, -130], [-232, -70], [-185, -40], [-228, 30],
  [-160, 45], [-205, 110], [-140, 105], [-165, 168], [-225, 165], [-110, -170], [-215, -215],
  [150, -215], [205, -235], [185, -150], [235, -120], [125, -150], [200, -60], [245, -15],
  [180, 5], [205, 45], [240, 105], [160, 90], [195, 150], [240, 165], [120, 150],
] as const;

export function Confetti({ center, color, scale = 1 }: { center: Point; color: string; scale?: number }) {
  // Offsets, shapes and stroke all grow with `scale`. With a scale of 0.5 and a centre of 100, 100
  // the first place, -205, -150, lands on -2.5, 25.
  const pieces = PLACES.map(([x, y], index) =>
    mapPath(
      PIECES[index % PIECES.length]!,
      frame([center[0] + x * scale, center[1] + y * scale], index * 67, scale),
    ),
  );
  return <Path d={pieces.join('')} stroke={color} strokeWidth={5.5 * scale} />;
}
