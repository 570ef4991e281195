/*
 * Draws the marks used for rating: thumbs on a disc, a pair of stars, a clipboard with a pencil,
 * and two small flat shapes. The thumbs and stars come from two builders that fix canvas and size
 * and leave the colours to the entries, so the grey and coloured variants share one outline. The
 * remaining entries are written out in full, as their canvases differ and one has a size of its
 * own.
 */
import { Circle, Path, Rect } from 'react-native-svg';

import type { Drawing, Family } from '@/illustrations/Drawing';
import { star } from '@/illustrations/outlines';

import { roundedBox } from './roundedBox';

const THUMB_UP =
  roundedBox(9.5, 18, 4.5, 11, 1) +
  'M15.5 18.5l4.2-8.3c.4-.8 1.3-1 2.1-.6c1.4.8 1.9 2.2 1.5 3.9l-.8 3.5h5.7c1.8 0 3 1.6 2.5 3.3l-1.8 6.5a3 3 0 0 1-2.9 2.2H17a1.5 1.5 0 0 1-1.5-1.5Z';

/**
 * The thumb down is the thumb up after a half turn about (20, 20), the middle of the canvas, so it
 * stays centred on the disc. It is no mirror image: the corner of the cuff at (9.5, 18) lands at
 * (30.5, 22), on the other side.
 */
const thumb = (direction: 'up' | 'down', ground: string, hand: string): Drawing => ({
  canvas: [40, 40],
  size: 'fixed',
  shapes: () => (
    <>
      <Circle cx={20} cy={20} r={20} fill={ground} />
      <Path d={THUMB_UP} fill={hand} transform={direction === 'down' ? 'rotate(180 20 20)' : undefined} />
    </>
  ),
});

/** The large star stops short of the small one. */
const STARS =
  'M15 3.5l3.7 7.7l8.4 1.2l-3.7 3.2l-2.4 4.7l-6.8 1l-.4 2.5l-5.8 3.4l1.3-8.9l-6-5.9l8.4-1.2Z' +
  star([25.4, 26.2], 7.6);

/**
 * Without a ground the square is left out and the stars stand on whatever is behind them. The
 * stroke has the colour of the fill and makes the stars 0.6 larger all round.
 */
const stars = (color: string, ground?: string): Drawing => ({
  canvas: [36, 36],
  size: 'fixed',
  shapes: () => (
    <>
      {ground && <Rect x={0.4} y={0.4} width={35.2} height={35.2} rx={10} fill={ground} />}
      <Path d={STARS} fill={color} stroke={color} strokeWidth={1.2} />
    </>
  ),
});

/**
 * The board is left open from (26.5, 14) round to (16, 33), which makes room for the pencil at the
 * lower right. At the top its strokes stop half a unit short of the clip on both sides.
 */
const CLIPBOARD = [
  'M9.5 5H6a2.5 2.5 0 0 0-2.5 2.5v23A2.5 2.5 0 0 0 6 33h10M20.5 5H24a2.5 2.5 0 0 1 2.5 2.5V14',
  roundedBox(10, 2.5, 10, 5, 1.6),
  'M8 15l1.8 1.8l3.2-3.6M16.5 15h5.5M8.5 22l4 4m0-4l-4 4M16.5 24h2',
];
const PENCIL =
  'M20.3 33.5l1-4.3l7.9-7.9l3.3 3.3l-7.9 7.9ZM30.5 20l1-1a1.2 1.2 0 0 1 1.7 0l1.6 1.6a1.2 1.2 0 0 1 0 1.7l-1 1Z';

export const ratingMarks = {
  thumbsUp: thumb('up', '#F8F8F8', '#D8D8D8'),
  thumbsDown: thumb('down', '#F8F8F8', '#D8D8D8'),
  thumbsUpColored: thumb('up', '#3AB876', '#fff'),
  thumbsDownColored: thumb('down', '#DA3832', '#fff'),
  starSvg: stars('#FDD053'),
  starSvgGrey: stars('#D8D8D8', '#F8F8F8'),

  skillPad: {
    canvas: [36, 36],
    size: [36, 40],
    shapes: () => (
      <>
        <Path d={CLIPBOARD.join('')} stroke="#9380F2" strokeWidth={2} />
        <Path d={PENCIL} fill="#9380F2" />
      </>
    ),
  },

  learnerRating: {
    canvas: [6, 17],
    size: 'fixed',
    shapes: () => <Path d="M1 0h4q1.1 0 1 1.1L3.5 16.5q-.5 1-1 0L0 1.1Q-.1 0 1 0Z" fill="#4D4D4D" />,
  },

  careerFlag: {
    canvas: [20, 20],
    size: 'fixed',
    shapes: () => <Path d="M3 2a1 1 0 0 1 2 0l12.3 4.7q1.4.8 0 1.6L5 13v5a1 1 0 0 1-2 0Z" fill="#5879b9" />,
  },
} satisfies Family;
