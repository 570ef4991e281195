/*
 * Draws the certificate with its laurel, working out the repeated parts, such as lines of text,
 * seal and leaves, from numbers. Those paths are built once, when the module loads. One branch is
 * drawn on the left and again as its own mirror image, and the sheet is then laid over both.
 */
import { G, Path } from 'react-native-svg';

import { anglesAround, arc, disc, type Point, pointAt } from '@/illustrations/outlines';

import { laurel, LEAF_HALVES } from './laurel';

const INK = '#282D33';
const PLUM = '#8C1E59';
const LINE = 0.667;

const BEND: Point = [47, 40];
/**
 * The leaves sit between 137 and 201 degrees, 16 apart, and the stem is drawn from 129 to 205, so
 * it shows a little beyond the first and last. Its radius of 37 is written out again there and has
 * to match.
 */
const BRANCH = { center: BEND, radius: 37, angles: [137, 153, 169, 185, 201], leafLength: 10.5 };

/**
 * Ten lines, 2.6 apart, from y 28 to 51.4. The last is 18 long and not 39, like the end of a
 * paragraph.
 */
const TEXT = Array.from({ length: 10 }, (_, line) => `M34 ${28 + line * 2.6}h${line === 9 ? 18 : 39}`).join(
  '',
);
/**
 * The 24 points lie by turns at radius 5.4 and 4.4, which gives twelve teeth. The count must be
 * even, or two outer points would meet where the outline closes.
 */
const SEAL = `M${anglesAround(24)
  .map((angle, index) => pointAt([69, 15.5], index % 2 ? 4.4 : 5.4, angle))
  .join('L')}Z`;

/** A certificate between two laurel branches. */
export function Certificate() {
  // The matrix maps x to 106 - x, where 106 is the width of the canvas, so the second branch is as
  // far from the right edge as the first is from the left.
  return (
    <>
      <Branch />
      <G transform="matrix(-1 0 0 1 106 0)">
        <Branch />
      </G>
      <Path d="M22 15v-5a4 4 0 0 1 8 0v5Z" fill="#D267A0" />
      <Path d="M26 6h48q4 0 4 4v65H30V10q0-4-4-4Z" fill="#fff" />
      <Path d="M30 68v4q0 4 4 4h44q4 0 4-4v-3H37v1.5a3.5 3.5 0 0 1-7 0Z" fill={PLUM} />
      <Path d="M65.5 18l-1.5 7.5l2.4-1l1.6 1.8l1-7l1 7l1.6-1.8l2.4 1L72.5 18Z" fill="#5EB4E7" />
      <Path d={SEAL} fill="#F8C44F" />
      <Path
        d={`M36 14h22M36 18h15${TEXT}M35 61q2-6 3-2t3-1t5 1M61 60q3-5 3.5-1t3.5-1t4 2`}
        stroke={INK}
        strokeWidth={LINE}
      />
      <Path
        d={`${disc([53.5, 60], 5.2) + disc([53.5, 60], 3.9)}M52 58h3c0 3.4-3 3.4-3 0ZM53.5 60.6V62m-1.1 0h2.2M34 63.5h12M61 63.5h12`}
        stroke="#63BDEA"
        strokeWidth={LINE}
      />
    </>
  );
}

function Branch() {
  return (
    <>
      <Path d={arc(BEND, 37, 129, 205)} stroke={INK} strokeWidth={LINE} />
      <Path d={laurel(BRANCH, LEAF_HALVES[0])} fill="#BD2E7A" />
      <Path d={laurel(BRANCH, LEAF_HALVES[1])} fill={PLUM} />
    </>
  );
}
