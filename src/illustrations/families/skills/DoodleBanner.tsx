/*
 * Fills a rounded banner with a purple gradient and scatters line drawings over it. DOODLES holds
 * the outlines, drawn around (0, 0), and PLACES says where and at what angle they appear, so one
 * outline can serve several times. The colour, width and faintness of the lines are set once, on
 * the group around them.
 */
import { G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';

import type { DrawingInputs } from '@/illustrations/Drawing';
import { disc, gear, star } from '@/illustrations/outlines';

/** Each about 20 across, around its own middle. */
const DOODLES = {
  bubble: 'M-8-9H8q4 0 4 4v6q0 4-4 4H0l-6 5l1-5h-3q-4 0-4-4v-6q0-4 4-4ZM-7-4H7M-7 0H3',
  arrow: 'M-9 10Q-9-4 2-5v-4l8 6l-8 7V0Q-6 0-9 10ZM-5 0l1 2M-2-2l1 2',
  laptop: 'M-10-11h20V4h-20ZM-8-9H8V2H-8ZM-10 4l-3 6h26l-3-6M-3 7.5h6',
  rosette: `${disc([0, -6], 9)}${disc([0, -6], 6.5)}M-2-8l2.5-2v7.5M-2-2.5h5M-6 1l-3 13l4-2l3 4l2-13l2 13l3-4l4 2L6 1`,
  book: 'M0-6q-5-4-12-2V7q7-2 12 2q5-4 12-2V-8q-7-2-12 2V9M-9-4q3-.5 6 1M-9 0q3-.5 6 1M9-4q-3-.5-6 1M9 0q-3-.5-6 1',
  bulb: 'M-3 6c0-4-4-4-4-9a7 7 0 0 1 14 0c0 5-4 5-4 9ZM-3 8.5h6M-1.5 11h3M0 6V0l-2-2m2 2l2-2M-10-8l-2-1M10-8l2-1',
  cap: 'M-13-3L0-8l13 5L0 2ZM-7 0v5q7 5 14 0V0M11-2v8M-4 2v3M-1 3v3',
  chart: 'M-11 10h22M-9 10V3h4v7M-2 10V-2h4v12M5 10V-8h4v18M5-3l4-2M5 1l4-2M5 5l4-2',
  target: `${disc([0, 0], 9)}${disc([0, 0], 5)}M0 0l10-10m-3 0v3h3`,
  pencil: 'M-10 10l2-7L4-9l5 5L-3 8ZM-8 3l5 5M2-7l5 5M-5 5l9-9',
  star: star([0, 0], 6),
  gear: gear([0, 0], 9, 8),
};

/**
 * `x` and `y` are where the doodle's middle lands; it turns around that point, because the
 * rotation applies before the move. The pair is also the React key and must stay unique. Some
 * doodles run over the edge on purpose of their place: the first bubble, at y -2, reaches up to
 * -11.
 */
const PLACES: [doodle: keyof typeof DOODLES, x: number, y: number, degrees: number][] = [
  ['bubble', 28, -2, 0],
  ['arrow', 9, 18, 0],
  ['laptop', 9, 49, -10],
  ['rosette', 64.5, 40, 0],
  ['star', 38, 30, 12],
  ['gear', 39, 57, 0],
  ['pencil', 66, 8, 10],
  ['book', 100, 18, -12],
  ['target', 99, 50, 0],
  ['bulb', 133, 38, 12],
  ['star', 131, 8, -10],
  ['cap', 165, 14, 10],
  ['chart', 166, 49, -6],
  ['bubble', 200, 32, 8],
  ['gear', 200, 3, 10],
  ['star', 197, 57, 20],
  ['laptop', 235, 15, 10],
  ['pencil', 231, 50, 0],
  ['rosette', 267, 38, -10],
  ['star', 268, 8, 0],
  ['arrow', 298, 16, -8],
  ['book', 301, 49, 10],
  ['bulb', 330, 16, 14],
  ['target', 334, 47, 0],
];

/** A purple banner under faint doodles of learning. */
export function DoodleBanner({ id, url }: DrawingInputs) {
  // The gradient runs to y 74, 10 beyond the banner, so the darkest purple is never quite reached:
  // the lower edge is at 64 / 74, or 0.86. The first colour is plain down to 0.122 * 74, about y
  // 9.
  return (
    <>
      <LinearGradient id={id('purple')} gradientUnits="userSpaceOnUse" x1={0} y1={0} x2={0} y2={74}>
        <Stop offset={0.122} stopColor="#837AE9" />
        <Stop offset={0.448} stopColor="#6E5AE4" />
        <Stop offset={1} stopColor="#4925DB" />
      </LinearGradient>
      <Rect width={350} height={64} rx={6} fill={url('purple')} />
      <G stroke="#fff" strokeOpacity={0.12} strokeWidth={1.2}>
        {PLACES.map(([doodle, x, y, degrees]) => (
          <Path key={`${x} ${y}`} d={DOODLES[doodle]} transform={`translate(${x} ${y}) rotate(${degrees})`} />
        ))}
      </G>
    </>
  );
}
