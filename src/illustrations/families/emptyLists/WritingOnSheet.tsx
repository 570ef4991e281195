/*
 * Splits one woman into three passes, so that objects can lie between her parts. The back hair,
 * one arm, the torso and the head come first; the necklace and the small note follow, then the
 * left arm over the note, the pencil, and last the right hand over the pencil. The passes must
 * share one person and one pose to fit together.
 */
import { G, Path, Rect } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { disc, type Point } from '@/illustrations/outlines';

import { BLUE, flat, NAVY, OUTLINED, PALE } from './outlinedManner';

const ORANGE = '#F3B23E';
/**
 * Spread onto the sheet, the note and the pencil. The pencil sets its own strokeWidth after the
 * spread, and the later prop wins.
 */
const PAPER = { fill: PALE, stroke: BLUE, strokeWidth: 1 };

const WOMAN: Person = {
  ...OUTLINED,
  build: 'curvy',
  hair: { style: 'bun', color: '#06112D' },
  top: { style: 'tee', color: flat(BLUE), sleeves: 'rolled' },
};

/**
 * Gives no legs, and no pass asks for them: the pale shape painted first stands for the lower
 * body.
 */
const WRITING: Pose = {
  head: 21,
  neck: [29, 40],
  hips: [26, 79],
  turn: 0.3,
  look: 0.7,
  tilt: 2,
  arms: [
    { elbow: [11, 66], wrist: [29, 68], hand: 'relaxed' },
    { elbow: [50, 57], wrist: [61.5, 47], hand: 'fist' },
  ],
};

const RINGS: Point[] = [
  [27, 49.5],
  [34, 51],
  [30, 57],
  [24, 60],
];

/**
 * Five half waves of 4 units, from x 66 to 86. Each t mirrors the control point before it, so the
 * line swings up and down in turn. It takes one parameter, so map can call it directly and its
 * index is ignored.
 */
const handwriting = (y: number) => `M66 ${y}q2-3 4 0t4 0t4 0t4 0t4 0`;

/** A woman copies her note onto a tall sheet. */
export function WritingOnSheet() {
  // The pencil's point is its own origin, set at 74.5, 35.5 on the sheet. Turned by 128 degrees,
  // its 19 units run down and left to about 63, 50, close to the right wrist at 61.5, 47.
  return (
    <>
      <Rect x={59} y={16} width={34.4} height={68} rx={3} {...PAPER} />
      <Path d={`${handwriting(25)}M78.5 35h.1M82.5 35h.1M86.5 35h.1`} stroke={BLUE} strokeWidth={1.3} />
      <Path d={[62, 69, 76].map(handwriting).join('')} stroke="#6A7081" strokeWidth={1} />

      <Path
        d="M15 74h23q4.5 8 5.5 17q-17 2.8-35 0Q10 82 15 74Z"
        fill={PALE}
        stroke={NAVY}
        strokeWidth={0.95}
      />
      <Path d="M15 82q-1.2 3-1.6 6" stroke="#fff" strokeWidth={1.8} />
      <Figure person={WOMAN} pose={WRITING} parts={['backHair', 'rightArm', 'torso', 'head']} />
      <Path d={RINGS.map((at) => disc(at, 1.6)).join('')} stroke={PALE} strokeWidth={0.8} />
      <Rect x={36} y={59} width={12} height={14} rx={1.2} transform="rotate(12 42 66)" {...PAPER} />
      <Figure person={WOMAN} pose={WRITING} parts={['leftArm']} />
      <G transform="translate(74.5 35.5) rotate(128)">
        <Path d="M0 0l3.5-1.3H19v2.6H3.5Z" {...PAPER} strokeWidth={0.8} />
      </G>
      <Figure person={WOMAN} pose={WRITING} parts={['rightHand']} />

      <Path d="M1 26q0-4 3.5-3.5T8 19" stroke="#71DCFB" strokeWidth={1.5} opacity={0.8} />
      <Path d="M15 6l2-4.5l3 3.5l2-4" stroke={BLUE} strokeWidth={1.3} />
      <Rect x={3} y={6} width={5.5} height={5.5} rx={1.5} transform="rotate(-18 6 9)" fill={ORANGE} />
      <Path d={disc([9, 32], 1.8)} stroke={ORANGE} strokeWidth={1.1} opacity={0.8} />
    </>
  );
}
