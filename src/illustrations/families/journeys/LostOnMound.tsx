/*
 * Draws the lost man, the cacti, the mound and the map. The figure goes down whole, the map is
 * laid over it, and the right hand is then drawn a second time on top, so that the map seems to be
 * held. The mound takes its colour from a gradient, for which the drawing hands in id and url.
 */
import { Ellipse, LinearGradient, Path, Stop } from 'react-native-svg';

import type { DrawingInputs } from '@/illustrations/Drawing';
import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';

const WANDERER: Person = {
  build: 'medium',
  skin: ['#FFD3BC', '#F2BFAD'],
  hair: { style: 'quiff', color: '#E64D4E' },
  top: { style: 'sweater', color: ['#4E9CFF', '#3785EC'] },
  bottom: { style: 'cropped', color: ['#24396F', '#192B59'] },
  shoes: { style: 'sneaker', color: ['#4E9CFF', '#176AD4'] },
};

/**
 * The first arm is the left one, with its wrist up beside the head for the scratching. The second
 * reaches (156, 50), by the lower left corner of the map; move the map and this wrist has to go
 * with it.
 */
const PUZZLING: Pose = {
  head: 21,
  neck: [125, 28],
  hips: [123, 66],
  turn: 0.2,
  look: 0.5,
  tilt: 6,
  face: 'puzzled',
  arms: [
    { elbow: [97, 26], wrist: [109, 10], hand: 'relaxed', bend: 45 },
    { elbow: [142, 55], wrist: [156, 50], hand: 'relaxed', bend: -15 },
  ],
  legs: [
    { knee: [118, 95], ankle: [114, 123], toes: -0.5 },
    { knee: [133, 94], ankle: [136, 122], toes: 0.9 },
  ],
};

/**
 * The stems go down to y 122, while the mound, painted later, has its surface at about 118 there.
 * It hides their feet, so they seem to grow out of it.
 */
const CACTI = [
  'M48 122V88M48 108h-5q-5 0-5-5v-6M48 102h4q5 0 5-5v-4',
  'M202 122V95M202 111h4q5 0 5-5v-4M202 107h-4q-4 0-4-4v-3',
];

/** A man among cacti scratches his head over a map. */
export function LostOnMound({ id, url }: Pick<DrawingInputs, 'id' | 'url'>) {
  // The mound is an ellipse that runs on to y 236, far below the canvas, so that just its upper
  // part shows. Its gradient therefore ends at 169.8, near the lower edge of the canvas, and not
  // at the foot of the ellipse. The second figure call needs the same person and pose as the
  // first, or the hand would not lie over its own arm.
  return (
    <>
      <LinearGradient id={id('mound')} gradientUnits="userSpaceOnUse" x1={124} y1={100.5} x2={124} y2={169.8}>
        <Stop offset={0} stopColor="#E5E5E5" />
        <Stop offset={0.48} stopColor="#F4F4F4" />
        <Stop offset={1} stopColor="#fff" />
      </LinearGradient>
      <Path d={CACTI.join('')} stroke="#BDBDBD" strokeWidth={5.4} />
      <Ellipse cx={124} cy={170} rx={124} ry={66} fill={url('mound')} />
      <Ellipse cx={126} cy={128} rx={27} ry={3.4} fill="#E0E0E0" />
      <Figure person={WANDERER} pose={PUZZLING} />
      <Path d="M155 27l8 3.5l9-1l-4 21l-9 1l-8-3.5Z" fill="#F6DBDB" />
      <Path d="M163 30.5l9-1l-4 21l-9 1Z" fill="#EB9A99" />
      <Figure person={WANDERER} pose={PUZZLING} parts={['rightHand']} />
    </>
  );
}
