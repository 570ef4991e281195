/*
 * Composes one scene from SVG shapes on a common canvas, where later elements cover earlier ones.
 * A constant person and pose go to Figure for the body, and hand-placed paths add the rest. Both
 * Figure calls take the same person and pose, so the hand painted last falls exactly on the first
 * one.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import { frame, mapPath } from '@/illustrations/figure/geometry';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { pointAt } from '@/illustrations/outlines';

import { Confetti } from './Confetti';

const MAN: Person = {
  build: 'medium',
  skin: ['#F8BFA4', '#E7AA8E'],
  hair: { style: 'short', color: '#303030' },
  top: { style: 'shirt', color: ['#00c1b0', '#00AB99'], under: '#00DDC6' },
  bottom: { style: 'trousers', color: ['#3d3d3d', '#303030'] },
  shoes: { style: 'flat', color: '#8C6C5C' },
};

const LEAPING: Pose = {
  head: 84,
  neck: [250, 258],
  hips: [232, 408],
  turn: 0.25,
  look: 0.4,
  tilt: -20,
  bow: 0.06,
  face: 'laugh',
  arms: [
    { elbow: [160, 356], wrist: [212, 338], hand: 'fist', bend: -15 },
    { elbow: [334, 222], wrist: [334, 154], hand: 'fist', bend: -16 },
  ],
  legs: [
    { knee: [204, 528], ankle: [108, 566], toes: 1, tiptoe: 85 },
    { knee: [354, 450], ankle: [304, 552], toes: 1, tiptoe: 48 },
  ],
};

const wreathLeaves = (angles: number[]) =>
  angles
    .map((angle) => {
      // Sets a leaf on the circle of radius 15 around (0, -70) and leans it 70 degrees, one way
      // below 90 and the other way from 90 up. This gives mirrored pairs: 20 turns its leaf to
      // -50, and 160 turns its leaf to 230, which is 180 - (-50).
      const place = frame(pointAt([0, -70], 15, angle), angle + (angle < 90 ? -70 : 70), 1);
      return mapPath('M-4 0Q1 -5 7 0Q1 5 -4 0Z', place);
    })
    .join('');

/** A young man leaps, a trophy held high. */
export function LeapingWithTrophy() {
  // The trophy covers the figure, so the right hand is painted once more after it to hold the base
  // from in front.
  return (
    <>
      <Circle cx={242.1} cy={358.3} r={216} fill="#e5f8f2" />
      <Confetti center={[250, 345]} color="#00BE83" />
      <Figure person={MAN} pose={LEAPING} />
      <Path d="M258 280c22 6 42 20 72 6l22 12l-14 20c-34 6-62-14-84-30Z" fill="#F67727" />
      <Path
        d="M254 272l10 5l-1 12l-12 1l-4-11ZM262 290c22 14 48 26 81 20l-5 8c-32 6-56-11-76-28Z"
        fill="#D04D00"
      />
      <Trophy />
      <Figure person={MAN} pose={LEAPING} parts={['rightHand']} />
    </>
  );
}

/** Around the middle of its base. */
function Trophy() {
  // The origin is the middle of the gold bar, so the cup is scaled and turned about that point
  // before it moves to (321, 117), near the wrist at (334, 154).
  return (
    <G transform="translate(321 117) rotate(-18.5) scale(.92)">
      <Path d="M-32-88c-30-10-30 36 8 40M32-88c30-10 30 36-8 40" stroke="#D88D00" strokeWidth={7} />
      <Path d="M-36-98h72c0 38-10 56-30 64v24H-6v-24c-20-8-30-26-30-64Z" fill="#F7AA00" />
      <Path d="M24-98h12c0 38-10 56-30 64v24H1v-26c16-10 23-30 23-62Z" fill="#D88D00" />
      <Path d="M-37-98h74" stroke="#FFC343" strokeWidth={8} />
      <Path d={wreathLeaves([-40, 20, 160, 220])} fill="#FFC343" />
      <Path d={wreathLeaves([-10, 55, 125, 190])} fill="#FFD978" />
      <Path d="M-18-16h36v7h8v20h-52V-9h8Z" fill="#8C6C5C" />
      <Rect x={-14} y={-5} width={28} height={10} rx={2} fill="#FFC343" />
    </G>
  );
}
