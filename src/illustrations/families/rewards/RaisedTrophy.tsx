/*
 * Paints fading rows of confetti, then the forearm, then the tilted cup with the fingers and thumb
 * closed over its stem. The confetti and forearm are in the picture's units, but the hand is drawn
 * in the cup's units and turns with it. A change to TILT therefore moves the hand off the arm
 * unless the arm is redrawn too. The opacity of a confetti row is also its React key, so no two
 * rows may share one.
 */
import { G, Path, Rect } from 'react-native-svg';

import { type Point, star } from '@/illustrations/outlines';

import { triangle } from './triangle';

const SKIN = '#FED9A8';
const SKIN_SHADE = '#F4C28C';
/**
 * Lies under AMBER and shows where that stops short. The rim has 60 of amber on 70 of orange,
 * which leaves a shaded end of 10 at the right.
 */
const ORANGE = '#FF901D';
const AMBER = '#FFB125';
const GOLD_SHADE = '#F7BC14';

/** The cup stands upright in its own units, around the middle of its mouth. */
const TILT = 'translate(54 88) rotate(-38)';
/**
 * Four strokes across the stem, in the cup's units. They are painted twice: in shade, 10 wide and
 * a little lower, then in skin, 8.4 wide. With the first two 9.5 apart, 1.1 of shade stays visible
 * between them as the crease.
 */
const FINGERS = 'M-3 80h17M-4 89.5h19M-3 99h18M0 108h13';

/** The triangles fade as they fall. */
const RAIN: [opacity: number, places: Point[]][] = [
  [
    0.85,
    [
      [10, 14],
      [48, 10],
      [92, 13],
      [130, 10],
      [172, 16],
    ],
  ],
  [
    0.72,
    [
      [28, 32],
      [70, 31],
      [112, 35],
      [152, 33],
    ],
  ],
  [
    0.38,
    [
      [9, 52],
      [46, 51],
      [134, 55],
      [173, 53],
      [106, 57],
    ],
  ],
  [
    0.12,
    [
      [22, 71],
      [122, 77],
      [152, 73],
      [172, 78],
    ],
  ],
];

/** A fist holds up a cup in a rain of confetti. */
export function RaisedTrophy() {
  // The hand has to land on the arm's upper end. The fingers' middle, about (6, 94) in the cup's
  // units, turns by -38 degrees and moves by (54, 88) to about (117, 158), between the arm's
  // corners at (101, 149) and (125, 179).
  return (
    <>
      {RAIN.map(([opacity, places]) => (
        <Path
          key={opacity}
          d={places.map((at) => triangle(at, 5.5)).join('')}
          fill="#FFDB70"
          opacity={opacity}
        />
      ))}
      <Path d="M30 211l55-42q4-14 16-20l24 30q-10 9-22 9L77 211Z" fill={SKIN} />
      <Path d="M64 211l35-29q12 0 21-8l5 5q-10 9-22 9L77 211Z" fill={SKIN_SHADE} />
      <G transform={TILT}>
        <Path
          d="M-28 14c-22-14-26 16-6 24q10 4 14 11M28 14c22-14 26 16 6 24q-10 4-14 11"
          stroke={ORANGE}
          strokeWidth={5}
        />
        <Path d="M-11 54h22q-5 6-5 14v42q0 6 8 9h-28q8-3 8-9V68q0-8-5-14Z" fill={GOLD_SHADE} />
        <Path d="M-31 2h62c0 32-10 57-31 57S-31 34-31 2Z" fill={GOLD_SHADE} />
        <Path d="M-31 2h52c0 30-6 54-21 57C-21 59-31 34-31 2Z" fill="#FED130" />
        <Rect x={-35} y={-3} width={70} height={8} rx={4} fill={ORANGE} />
        <Rect x={-35} y={-3} width={60} height={8} rx={4} fill={AMBER} />
        <Path d={star([-1, 29], 15)} fill="#fff" />
        <Rect x={-21} y={118} width={42} height={15} rx={3} fill={ORANGE} />
        <Rect x={-21} y={118} width={35} height={11} rx={3} fill={AMBER} />
        <Path d={FINGERS} transform="translate(-.6 1.4)" stroke={SKIN_SHADE} strokeWidth={10} />
        <Path d={FINGERS} stroke={SKIN} strokeWidth={8.4} />
        <Path d="M-18 85q0-13 21-12" stroke={SKIN_SHADE} strokeWidth={10} />
        <Path d="M-21 88q0-17 24-16.6" stroke={SKIN} strokeWidth={10} />
      </G>
    </>
  );
}
