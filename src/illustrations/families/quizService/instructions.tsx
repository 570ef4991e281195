/*
 * Builds round signs, each a coloured disc with a white glyph and a long shadow falling to the
 * lower right. An entry supplies only its colours, glyph and the glyph's lit edge; `sign` works
 * out the shadow by sending the two ends of that edge through `onRim` and closing the shape along
 * the disc. Glyphs and edges are drawn separately, so a changed glyph needs its edge redrawn.
 */
import type { ReactNode } from 'react';
import { G, Path } from 'react-native-svg';

import type { Drawing, Family } from '@/illustrations/Drawing';
import { anglesAround, disc, type Point, ray } from '@/illustrations/outlines';

const RADIUS = 12.457;
const CENTER: Point = [12.5, 12.5];

/** Where the shadow of a point, falling to the lower right, leaves the disc. */
function onRim([x, y]: Point): Point {
  // Moving to the lower right adds the same amount to x and y, so half their difference stays
  // constant, and `along` is what the circle leaves for the shared part. For [14.4, 4.4], `aside`
  // is 5 and `along` is the root of 77.59 - 25, about 7.25, giving [24.75, 14.75]. This needs a
  // centre with equal coordinates. A point with x and y more than about 17.6 apart gives NaN.
  const aside = (x - y) / 2;
  const along = Math.sqrt(RADIUS ** 2 / 2 - aside ** 2);
  return [CENTER[0] + along + aside, CENTER[1] + along - aside];
}

interface Sign {
  /**
   * The disc is always 25 high; at 26 the group moves down by half a unit to stay centred.
   */
  height: 25 | 26;
  colors: readonly [disc: string, shadow: string];
  /** The glyph's lit side, from its upper right to its lower left. */
  edge: readonly [Point, ...Point[]];
  glyph: ReactNode;
}

/** A white glyph that throws a long shadow across its disc. */
const sign = ({ height, colors, edge, glyph }: Sign): Drawing => ({
  canvas: [25, height],
  size: 'fixed',
  // A point turns into "x,y" when joined, so the edge becomes a run of line commands. The path
  // then drops from the last point to the rim, follows the rim anticlockwise to below the first
  // point, and closes. That is why the edge must run from upper right to lower left. The glyph is
  // painted last and covers the shadow's near side.
  shapes: () => (
    <G transform={`translate(0 ${(height - 25) / 2})`}>
      <Path d={disc(CENTER, RADIUS)} fill={colors[0]} />
      <Path
        d={`M${edge.join('L')}L${onRim(edge.at(-1)!)}A${RADIUS} ${RADIUS} 0 0 0 ${onRim(edge[0])}Z`}
        fill={colors[1]}
      />
      {glyph}
    </G>
  ),
});

/**
 * One unit below the centre of the disc.
 */
const DIAL: Point = [12.5, 13.5];
/**
 * `x` is where the top edge starts, one unit right of the mark's left side: 7.4 covers 6.4 to
 * 11.8.
 */
const quote = (x: number) =>
  `M${x} 7.5h3.4q1 0 1 1v4.3q0 4-3.9 5q-.7.1-.7-.6v-.7q0-.5.5-.7q1.6-.7 1.7-2.9h-2q-1 0-1-1V8.5q0-1 1-1Z`;

/** The signs that lead the rows of a quiz's instructions. */
export const instructions = {
  quizTimed: sign({
    height: 25,
    colors: ['#88BC56', '#669E51'],
    edge: [
      [14.4, 4.4],
      [11, 5.2],
      [12.5, 7.8],
      [8.4, 9.4],
      [6.7, 13.5],
      [8, 18],
    ],
    glyph: (
      <>
        <Path d={`${disc(DIAL, 5.8)}M11 4.9h3M12.5 5v2.5M16.8 9.2l1.1-1.1`} stroke="#fff" strokeWidth={1.3} />
        <Path
          d={[90, 135, 180, 225].map((angle) => ray(DIAL, 3.3, 4, angle)).join('')}
          stroke="#fff"
          strokeWidth={0.8}
        />
        <Path d="M12.2 13.8V9.3a4.2 4.2 0 0 1 4.5 4.5Z" fill="#fff" />
        <Path d="M12.2 13.8l2.3-4M12.2 13.8l4-2.3" stroke="#669E51" strokeWidth={0.3} />
      </>
    ),
  }),

  quizSection: sign({
    height: 25,
    colors: ['#009CD4', '#0974B4'],
    edge: [
      [13.1, 5.7],
      [11.6, 9],
      [8, 10],
      [10, 13.5],
      [6.9, 18.1],
    ],
    glyph: (
      <Path
        d="M7.6 8.5h2.8a2 2 0 1 1 2.5 0h2.6q1 0 1 1v2.6a2 2 0 1 1 0 2.5v2.8q0 1-1 1h-2.6a1.9 1.9 0 1 0-2.6 0H7.6q-1 0-1-1v-2.6a1.9 1.9 0 1 0 0-2.6V9.5q0-1 1-1Z"
        fill="#fff"
      />
    ),
  }),

  quizFocus: sign({
    height: 26,
    colors: ['#F1D684', '#DBA667'],
    edge: [
      [13, 4.5],
      [12.5, 7.2],
      [8.8, 8.8],
      [7.2, 12.5],
      [4.5, 13],
    ],
    glyph: (
      <Path
        d={
          disc(CENTER, 5.3) +
          anglesAround(4)
            .map((angle) => ray(CENTER, 0, 7.6, angle))
            .join('')
        }
        stroke="#fff"
        strokeWidth={1.4}
      />
    ),
  }),

  customInstruction: sign({
    height: 25,
    colors: ['#F2D463', '#DFAD47'],
    edge: [
      [18.4, 7.8],
      [14, 8],
      [13.8, 10],
      [11.5, 7.8],
      [7, 8],
      [6.7, 12.6],
      [9.6, 15],
      [7.3, 17.6],
    ],
    glyph: <Path d={quote(7.4) + quote(14.3)} fill="#fff" />,
  }),

  internetConnection: sign({
    height: 26,
    colors: ['#5EB5AA', '#2C9696'],
    edge: [
      [14.9, 9.3],
      [8.4, 7.2],
      [11.9, 13.1],
      [8.4, 11.2],
      [9.5, 15],
      [7.8, 17.2],
    ],
    glyph: (
      <>
        <Path d={disc([9, 16], 1.7)} fill="#fff" />
        <Path
          d="M8.3 11.1a5.6 5.6 0 0 1 5.6 5.6M8.3 7.2a9.5 9.5 0 0 1 9.5 9.5"
          stroke="#fff"
          strokeWidth={2}
        />
      </>
    ),
  }),
} satisfies Family;
