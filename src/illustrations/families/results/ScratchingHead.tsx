/*
 * Layers a backdrop, confetti, a floor shadow, a standing figure and a ring of stars, in that
 * order from back to front. The figure comes from a constant person and pose, given unchanged to
 * two Figure calls so that the repeated hand matches the body.
 */
import { Circle, Ellipse, Path } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { star } from '@/illustrations/outlines';

import { Confetti } from './Confetti';

const OCHRE = '#C48056';

const MAN: Person = {
  build: 'medium',
  skin: ['#E5AE81', '#DA896F'],
  hair: { style: 'quiff', color: ['#7E474A', '#965C52'] },
  ink: '#7E474A',
  top: { style: 'shirt', color: '#9b2323', under: '#fff', tie: ['#fff', '#ece4e4'] },
  bottom: { style: 'trousers', color: ['#2e2e2e', '#1e1e1e'], belt: '#283543' },
  shoes: { style: 'flat', color: '#242c34' },
};

/**
 * Both ankles stand at y 592, 36 units either side of x 264. That is the centre of the shadow
 * ellipse, so moving the feet means moving the shadow too.
 */
const PUZZLED: Pose = {
  head: 88,
  neck: [260, 186],
  hips: [266, 348],
  turn: -0.1,
  look: -0.25,
  tilt: 9,
  face: 'puzzled',
  arms: [
    { elbow: [154, 160], wrist: [190, 104], hand: 'relaxed', bend: 35 },
    { elbow: [374, 262], wrist: [330, 310], hand: 'fist' },
  ],
  legs: [
    { knee: [236, 472], ankle: [228, 592] },
    { knee: [292, 472], ankle: [300, 592] },
  ],
};

/** A young man scratches his head, and stars circle above it. */
export function ScratchingHead() {
  // Painting the left hand again puts it in front of whatever the first pass laid over it. The
  // stars are joined into one path, and their stroke in the fill's colour makes them 1.5 units
  // larger all round.
  return (
    <>
      <Circle cx={257.9} cy={347.9} r={216} fill="#fde7e7" />
      <Confetti center={[266, 335]} color="#EE1717" />
      <Ellipse cx={264} cy={614} rx={92} ry={6.5} fill="#fde7e7" />
      <Figure person={MAN} pose={PUZZLED} />
      <Figure person={MAN} pose={PUZZLED} parts={['leftHand']} />
      <Path
        d="M246 22c-26 0-20 22 34 33s76-2 44-19M268 16c-8 8 10 18 34 22"
        stroke={OCHRE}
        strokeWidth={3.5}
      />
      <Path
        d={star([302, 19], 13) + star([222, 42], 10) + star([358, 70], 11)}
        fill={OCHRE}
        stroke={OCHRE}
        strokeWidth={3}
      />
    </>
  );
}
