/*
 * Supplies the layers of a score card as separate drawings: a disc, a ring, strips of marks for
 * the left and right, and a tick. The light, dark and failed sets come from the same factories and
 * differ mainly in colours, so a change to a factory reaches all three. Nothing here places the
 * layers over one another; each has only its own canvas.
 */
import { G, LinearGradient, Path, Stop } from 'react-native-svg';

import type { Drawing, Family } from '@/illustrations/Drawing';
import { disc, type Point } from '@/illustrations/outlines';

type Ramp = readonly [from: string, to: string];

/**
 * Gradient ends are in canvas units, not fractions of the shape, so they must be changed along
 * with the side or the path. `id` and `url` have to be given the same name for the fill to find
 * its gradient.
 */
const shaded = (side: number, d: string, [from, to]: Ramp, [x1, y1]: Point, [x2, y2]: Point): Drawing => ({
  canvas: [side, side],
  size: 'fixed',
  shapes: ({ id, url }) => (
    <>
      <LinearGradient id={id('ramp')} gradientUnits="userSpaceOnUse" {...{ x1, y1, x2, y2 }}>
        <Stop offset={0} stopColor={from} />
        <Stop offset={1} stopColor={to} />
      </LinearGradient>
      <Path d={d} fill={url('ramp')} fillRule="evenodd" />
    </>
  ),
});

/**
 * Leaves 0.76 free on each side of the 150 canvas. The light gradient therefore runs from 0.76 to
 * 149.24, exactly the disc's width.
 */
const DISC = disc([75, 75], 74.24);

/**
 * The second disc is a hole under the even-odd rule, which leaves a band 83 - 80.815 = 2.185 wide,
 * coloured from left to right.
 */
const ring = (ramp: Ramp) =>
  shaded(166, disc([83, 83], 83) + disc([83, 83], 80.815), ramp, [0, 83], [166, 83]);

const LIGHT_GREYS = { top: '#C4C4C4', bottom: '#BDBDBD', triangle: '#A0A0A0' };
/**
 * Serves both the dark set and the failed one, so an edit here changes two cards.
 */
const DARK_GREYS = { top: '#F1F1F2', bottom: '#E6E6E7', triangle: '#BBBCBF' };

/**
 * `drop` moves the whole strip down. The light card passes 0.89, which brings the lowest dot to
 * 142.8 + 5.2 + 0.89 = 148.89, just inside the canvas height of 149; a larger drop would cut it
 * off.
 */
const leftMarks = (
  greys: typeof LIGHT_GREYS,
  colors: { ring: string; cross: string },
  drop = 0,
): Drawing => ({
  canvas: [56, 149],
  size: 'fixed',
  takesStyle: true,
  // The stroke width is inherited by the outlined marks; the cross sets its own.
  shapes: () => (
    <G opacity={0.7} strokeWidth={1.8} transform={`translate(0 ${drop})`}>
      <Path d={disc([12, 4.2], 4.2)} fill={greys.top} />
      <Path d="M44.5 12.5L54.5 18L44.5 23.5Z" stroke={greys.triangle} />
      <Path d={disc([29, 44], 3.5)} stroke={greys.top} />
      <Path d={disc([5.1, 64], 4.2)} stroke={colors.ring} />
      <Path d="M25.4 96.4l7.2 7.2m0-7.2l-7.2 7.2" stroke={colors.cross} strokeWidth={2.2} />
      <Path d={disc([24, 142.8], 5.2)} fill={greys.bottom} />
    </G>
  ),
});

/**
 * Four colours serve five marks, as `grey` is used for both the outlined circle and the small dot.
 */
const rightMarks = (colors: Record<'grey' | 'dot' | 'triangle' | 'cross', string>): Drawing => ({
  canvas: [56, 149],
  size: 'fixed',
  shapes: () => (
    <G opacity={0.7} strokeWidth={2}>
      <Path d="M13.8 1.8l10.4 10.4m0-10.4L13.8 12.2" stroke={colors.cross} strokeWidth={2.6} />
      <Path d={disc([7, 47], 5.3)} fill={colors.dot} />
      <Path d={disc([28, 79], 5.3)} stroke={colors.grey} />
      <Path d={disc([11, 107], 3.2)} fill={colors.grey} />
      <Path d="M16.5 127.5L28.5 134L16.5 140.5Z" stroke={colors.triangle} />
    </G>
  ),
});

/** A disc in a ring between two strips of confetti: passed in the light theme, in the dark one, and failed. */
export const scoreCard = {
  scoreCardLeftElementLight: leftMarks(LIGHT_GREYS, { ring: '#3AD87E', cross: '#B8D825' }, 0.89),
  scoreCardCircleBorderLight: ring(['#23DD86', '#9FD723']),
  scoreCardCircleLight: shaded(150, DISC, ['#02AAB0', '#00CDAC'], [0.76, 75], [149.24, 75]),
  scoreCardRightElementLight: rightMarks({
    grey: '#A8A9AD',
    dot: '#C1D820',
    triangle: '#3CD87C',
    cross: '#3CD87C',
  }),

  scorecardLeftElementDark: leftMarks(DARK_GREYS, { ring: '#A360FA', cross: '#8D47FA' }),
  scoreCardCircleBorderDark: ring(['#5815F3', '#E453F5']),
  scoreCardCircleDark: shaded(150, DISC, ['#9646F2', '#5F1EE1'], [115.5, 12.8], [34.5, 137.2]),
  scoreCardRightElementDark: rightMarks({
    grey: '#BBBCBF',
    dot: '#A25EFA',
    triangle: '#6E37F4',
    cross: '#A25FFA',
  }),

  scoreCardFailLeftElement: leftMarks(DARK_GREYS, { ring: '#E22D29', cross: '#E3362A' }),
  scoreCardFailCircleBorder: ring(['#F0813B', '#E83E30']),
  scoreCardFailCircle: shaded(
    150,
    disc([75.76, 75.76], 75),
    ['#EF7B3A', '#E63535'],
    [132.3, -13.1],
    [34.9, 138.6],
  ),
  scoreCardFailRightElement: rightMarks({
    grey: '#BBBCBF',
    dot: '#F0823C',
    triangle: '#E23029',
    cross: '#F1843C',
  }),

  scoreCardTick: {
    canvas: [84, 53],
    size: 'fixed',
    shapes: () => <Path d="M5.5 24L30 47.5L78.5 5.5" stroke="#fff" strokeWidth={11} />,
  },
} satisfies Family;
