import { frame, mapPath } from './figure/geometry';
import type { Point } from './outlines';

const O = 'M4 0C9.3 0 9.3 10 4 10C-1.3 10 -1.3 0 4 0Z';
const P = 'M0 10L0 0L3 0C7.4 0 7.4 5.6 3 5.6L0 5.6';

/** The capitals that the drawings need, 10 high, each with its width. */
const LETTERS: Record<string, readonly [width: number, d: string]> = {
  ' ': [2, ''],
  A: [8, 'M0 10L4 0L8 10M1.4 7L6.6 7'],
  C: [7, 'M7 1.2C4 -1.4 0 .6 0 5C0 9.4 4 11.4 7 8.8'],
  D: [7, 'M0 0L2.4 0C8.6 0 8.6 10 2.4 10L0 10Z'],
  E: [5.5, 'M5.5 0L0 0L0 10L5.5 10M0 5L4.8 5'],
  H: [7, 'M0 0L0 10M7 0L7 10M0 5L7 5'],
  I: [0, 'M0 0L0 10'],
  L: [5, 'M0 0L0 10L5 10'],
  M: [9, 'M0 10L0 0L4.5 7.5L9 0L9 10'],
  N: [7, 'M0 10L0 0L7 10L7 0'],
  O: [8, O],
  P: [6.3, P],
  R: [6.5, `${P}M3.4 5.6L6.5 10`],
  S: [6, 'M5.7 .9C1 -2 -2.4 3.6 3 4.9C8.6 6.2 5.4 12.2 0 9'],
  T: [7, 'M0 0L7 0M3.5 0L3.5 10'],
  U: [7, 'M0 0L0 6C0 11.4 7 11.4 7 6L7 0'],
  V: [8, 'M0 0L4 10L8 0'],
};
const GAP = 3.4;

/** A line of capitals as path data to stroke, centred on a point. It needs no font. */
export function lettering(words: string, [x, y]: Point, height: number) {
  const letters = [...words].map((letter) => LETTERS[letter]!);
  const startOf = (index: number) => letters.slice(0, index).reduce((sum, [width]) => sum + width + GAP, 0);
  const middle = (startOf(letters.length) - GAP) / 2;
  const scale = height / 10;
  return letters
    .map(([, d], index) =>
      mapPath(d, frame([x + (startOf(index) - middle) * scale, y - height / 2], 0, scale)),
    )
    .join('');
}
