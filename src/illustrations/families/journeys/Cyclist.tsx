/*
 * Draws the cyclist in layers, with the bicycle between his two sides. The left arm and leg go
 * behind the frame in darker colours, and the rest of him goes in front. Both calls share one
 * pose, so the halves meet at shoulder and hip. The helmet is no part of the figure: its paths are
 * written in the units of the head and carried over by the skull that the skeleton works out.
 */
import { Path } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import { mapPath } from '@/illustrations/figure/geometry';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { skeletonOf } from '@/illustrations/figure/skeleton';
import { anglesAround, disc, type Point, ray } from '@/illustrations/outlines';

/**
 * The wheels only just fit the canvas of 154.4 by 138. The tread at radius 30.2 with half its
 * stroke reaches 30.9, which gives 137.9 at the bottom and 154.3 on the right. The frame repeats
 * these hubs as numbers in its path.
 */
const HUBS: Point[] = [
  [31, 107],
  [123.4, 107],
];
const wheels = (radius: number) => HUBS.map((hub) => disc(hub, radius)).join('');
/**
 * Twelve spokes for each hub, from the centre out to 25, the radius at which the rim is drawn. The
 * rim comes later and covers their ends.
 */
const SPOKES = HUBS.flatMap((hub) => anglesAround(12, 8).map((angle) => ray(hub, 0, 25, angle))).join('');

const RACER: Person = {
  build: 'medium',
  skin: ['#f4c287', '#d39863'],
  hair: { style: 'crop', color: '#2b2b2b' },
  sunglasses: '#000',
  top: { style: 'tee', color: ['#f7852f', '#ff4c22'] },
  bottom: { style: 'shorts', color: ['#f7852f', '#ff4c22'] },
  shoes: { style: 'flat', color: '#ff4c22' },
};

/** A plain figure has no shade, so the far limbs are told from the near ones by their colours. */
const FAR_SIDE: Person = {
  ...RACER,
  skin: '#d39863',
  top: { style: 'tee', color: '#ff4c22' },
  bottom: { style: 'shorts', color: '#ff4c22' },
};

/**
 * The first arm and leg are the left ones, drawn behind the frame, and the second are the right
 * ones in front. The wrists are set to meet the handlebar, the hips are just above the saddle at y
 * 56, and the right ankle is just above the pedal at y 102. A change to the bicycle has to be
 * followed here.
 */
const PEDALLING: Pose = {
  head: 23,
  neck: [60, 27],
  hips: [100, 47],
  turn: -1,
  tilt: 52,
  bow: 0.14,
  arms: [
    { elbow: [56, 53], wrist: [41, 58], hand: 'fist' },
    { elbow: [62, 55], wrist: [42, 62], hand: 'fist' },
  ],
  legs: [
    { knee: [85, 81], ankle: [97, 111], toes: -1, tiptoe: 15 },
    { knee: [71, 65], ankle: [80, 95], toes: -1, tiptoe: 5 },
  ],
};

/** A racing cyclist, bent over the handlebar and heading left. */
export function Cyclist() {
  // The skull has to come from the same build and pose as the figure, so that the helmet keeps to
  // the head when the pose is changed.
  const { skull } = skeletonOf(RACER, PEDALLING);
  const onHead = (d: string) => mapPath(d, skull);
  // The rim, tyre and tread are strokes that touch: 25 with a width of 3 reaches 26.5, and the
  // tyre covers 26.2 to 30.2, where the dashed tread begins. The helmet comes after the figure
  // because it covers the hair.
  return (
    <>
      <Figure person={FAR_SIDE} pose={PEDALLING} parts={['leftArm', 'leftLeg']} isPlain />
      <Path d={SPOKES} stroke="#444" strokeWidth={0.7} />
      <Path d={wheels(25)} stroke="#bfbfbf" strokeWidth={3} />
      <Path d={wheels(28.2)} stroke="#000" strokeWidth={4} />
      <Path d={wheels(30.2)} stroke="#000" strokeWidth={1.4} strokeDasharray="1 3.2" />
      <Path d="M84 102l39.4 1.5M84 118l36-2l3.4-9M100 56l-3 9" stroke="#606060" strokeWidth={2} />
      <Path
        d="M31 107l15-43M45 69h51l27.4 38L84 110l13-44M43.5 74L84 110"
        stroke="#29a8a8"
        strokeWidth={4.6}
      />
      <Path d="M50 68h42M32 101l10-28" stroke="#66cdd8" strokeWidth={1.4} />
      <Path d="M59 80l9 8" stroke="#ff4c22" strokeWidth={6} />
      <Path d={wheels(3.4) + disc([84, 110], 8.5)} fill="#9e9e9e" />
      <Path d="M92 56h16M46 64l1-4H36q-7 1-7 7t9 6M72 102h8l4 8" stroke="#000" strokeWidth={3.6} />
      <Figure
        person={RACER}
        pose={PEDALLING}
        parts={['rightLeg', 'seat', 'torso', 'head', 'rightArm']}
        isPlain
      />
      <Path d="M71 25q13 2 24 12" stroke="#fcb144" strokeWidth={3.4} />
      <Path
        d={onHead('M-54 -16C-52 -52 -22 -68 8 -66C40 -64 58 -44 72 -14C44 -4 0 -26 -54 -16Z')}
        fill="#ff4c22"
      />
      <Path d={onHead('M-40 -32Q0 -50 52 -24')} stroke="#ffc840" strokeWidth={2.6} />
      <Path d={onHead('M-22 -52L-8 -55M10 -55L26 -49M30 -12L6 44')} stroke="#000" strokeWidth={1.2} />
    </>
  );
}
