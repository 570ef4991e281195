// Marks that are holes in a symbol; fill the whole by the even-odd rule.
import { disc, type Point } from '@/illustrations/outlines';

/** An upright bar with round ends, from `top` to `bottom`. */
const bar = (x: number, top: number, bottom: number, radius: number) =>
  `M${x - radius} ${top + radius}a${radius} ${radius} 0 0 1 ${2 * radius} 0V${bottom - radius}a${radius} ${radius} 0 0 1 ${-2 * radius} 0Z`;

/** An exclamation mark, or with the dot above the bar a small i. */
export const barAndDot = (top: number, bottom: number, radius: number, dot: Point, dotRadius: number) =>
  bar(dot[0], top, bottom, radius) + disc(dot, dotRadius);
