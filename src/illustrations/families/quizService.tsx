/*
 * Gathers the drawings of the quiz service into one family, keyed by name. Three groups are spread
 * in from their own modules and the rest are built here, either by small factories or as literal
 * objects. Each entry holds its canvas and a `shapes` function that runs at render, so a tint from
 * the caller reaches only the drawings that read `fill`. `satisfies` checks the entries against
 * `Family` yet keeps the exact keys in the type.
 */
import { Path } from 'react-native-svg';

import type { Drawing, Family } from '@/illustrations/Drawing';
import { anglesAround, disc, ray, sparkle } from '@/illustrations/outlines';

import { barAndDot } from './quizService/cutOuts';
import { instructions } from './quizService/instructions';
import { scoreCard } from './quizService/scoreCard';
import { seals } from './quizService/seals';

type Spot = readonly [x: number, y: number, radius: number];

/**
 * In units of the moon's 18 by 18 canvas, whose disc has its centre at 9, 9.
 */
const CRATERS: Spot[] = [
  [5.4, 5.6, 1.7],
  [12.3, 11.8, 2.2],
  [11.6, 4.6, 1.1],
  [5.6, 12.6, 1.1],
  [15.2, 7.4, 0.6],
  [8.8, 8.6, 0.6],
  [2.4, 9.6, 0.6],
  [8.8, 15.6, 0.6],
  [8.2, 2.2, 0.6],
];

/**
 * Takes a single argument, so it can be given straight to `map`, whose index would otherwise
 * arrive as the radius.
 */
const glint = ([x, y, radius]: Spot) => sparkle([x, y], radius);

const sparkles = (canvas: Drawing['canvas'], large: Spot, small: Spot[]): Drawing => ({
  canvas,
  size: 'fixed',
  // The small ones are joined into one path, so the opacity of 0.4 applies to them together.
  shapes: () => (
    <>
      <Path d={glint(large)} fill="#fff" />
      <Path d={small.map(glint).join('')} fill="#fff" opacity={0.4} />
    </>
  ),
});

/** One shape in the caller's tint; its inner outlines are holes. */
const solid = (side: number, d: string): Drawing => ({
  canvas: [side, side],
  size: 'fixed',
  // Even-odd filling goes by nesting depth. In `checked` the tick lies inside one disc, so it is a
  // hole. In `info` the second disc empties the first and leaves a rim 8.958 - 7.708 = 1.25 wide,
  // and the mark inside both is filled again.
  shapes: ({ fill }) => <Path d={d} fill={fill} fillRule="evenodd" />,
});

/**
 * Centred on 33.5, 33.5, so it fits only a canvas of 67 by 67.
 */
const HEXAGON =
  'M29.5 6.6q4-2.2 8 0l17 9.7q4 2.3 4 6.9v20.6q0 4.6-4 6.9l-17 9.7q-4 2.2-8 0l-17-9.7q-4-2.3-4-6.9V23.2q0-4.6 4-6.9Z';

const TICK = 'M6.7 11.9a.9.9 0 0 1 1.3-1.3l1.7 1.7l4.3-4.3a.9.9 0 0 1 1.3 1.3l-5 5a.9.9 0 0 1-1.3 0Z';

/**
 * The outline comes first, then its holes: the clip and three rows. A row at y 8 has a dot centred
 * there and a bar from 7.4 to 8.6.
 */
const CLIPBOARD = [
  'M5.5 2.8H7v-.3q0-1.3 1.3-1.3h3.4q1.3 0 1.3 1.3v.3h1.5q2.7 0 2.7 2.7V16q0 2.7-2.7 2.7h-9q-2.7 0-2.7-2.7V5.5q0-2.7 2.7-2.7Z',
  'M8.8 2.6h2.4a.7.7 0 0 1 0 1.4H8.8a.7.7 0 0 1 0-1.4Z',
  ...[8, 11.3, 14.6].map(
    (y) => `${disc([6.3, y], 0.85)}M9 ${y - 0.6}h5a.6.6 0 0 1 0 1.2H9a.6.6 0 0 1 0-1.2Z`,
  ),
];

/**
 * Later keys win over earlier ones, so a name added below would silently replace the same name
 * from a spread group.
 */
export const quizService = {
  ...instructions,
  ...scoreCard,
  ...seals,

  moon: {
    canvas: [18, 18],
    size: 'fixed',
    shapes: () => (
      <>
        <Path d={disc([9, 9], 9)} fill="#66757F" />
        <Path d={CRATERS.map(([x, y, radius]) => disc([x, y], radius)).join('')} fill="#5B6876" />
      </>
    ),
  },

  sun: {
    canvas: [18, 18],
    size: 'fixed',
    shapes: () => (
      <>
        <Path d={disc([9, 9], 5)} fill="#FFAC33" />
        <Path
          d={anglesAround(8)
            .map((angle) => ray([9, 9], 7, 8.1, angle))
            .join('')}
          stroke="#FFAC33"
          strokeWidth={1.8}
        />
      </>
    ),
  },

  leftStarGroup: sparkles(
    [27, 42],
    [17.5, 22, 9.5],
    [
      [3.5, 13, 3.5],
      [7.5, 17.5, 2],
      [16, 4, 4],
      [7, 37.5, 4.5],
    ],
  ),
  rightStarGroup: sparkles(
    [25, 40],
    [12.5, 19, 9.5],
    [
      [3.5, 6, 3.5],
      [8.5, 2.2, 2.2],
      [21.5, 33, 3.5],
      [17.5, 37.8, 2.2],
      [6, 33, 3.5],
    ],
  ),

  leftArrow: {
    canvas: [18, 18],
    size: 'fixed',
    shapes: ({ fill }) => <Path d="M14.9 9H3.1M7.5 4.6L3.1 9l4.4 4.4" stroke={fill} strokeWidth={1.4} />,
  },

  cancel: {
    canvas: [10, 10],
    size: 'fixed',
    shapes: ({ fill }) => <Path d="M.825.825l8.35 8.35m0-8.35l-8.35 8.35" stroke={fill} strokeWidth={1.3} />,
  },

  checked: solid(22, disc([11, 11], 9.167) + TICK),
  notes: solid(20, CLIPBOARD.join('')),
  info: solid(20, disc([10, 10], 8.958) + disc([10, 10], 7.708) + barAndDot(8.6, 14.6, 0.7, [10, 6.4], 0.95)),
  warning: solid(67, HEXAGON + barAndDot(19, 38, 2.4, [33.5, 45], 3)),

  questionConfirmation: {
    canvas: [67, 67],
    size: 'fixed',
    // Unlike `warning`, the mark is painted in a fixed colour over the hexagon, so only the
    // hexagon takes the tint.
    shapes: ({ fill }) => (
      <>
        <Path d={HEXAGON} fill={fill} />
        <Path d="M26.5 27a7 6.6 0 1 1 10.3 5.8q-3.3 1.6-3.3 4.7" stroke="#2D3A4F" strokeWidth={4.4} />
        <Path d={disc([33.5, 45.5], 2.9)} fill="#2D3A4F" />
      </>
    ),
  },
} satisfies Family;
