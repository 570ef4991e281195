/*
 * Draws a man in outline who points at one of two floating cards. The cards are painted first and
 * the man after them, followed by the details of his clothes and some loose strokes around the
 * scene. Those details have fixed coordinates that follow the pose, so a change to `TOUCHING`
 * means moving them too.
 */
import { G, Path, Rect } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { standing } from '@/illustrations/figure/poses';
import { disc } from '@/illustrations/outlines';

import { BLUE, flat, NAVY, OUTLINED, PALE } from './outlinedManner';

/**
 * The shared outline settings are spread first, so a field given here replaces one of the same
 * name.
 */
const MAN: Person = {
  ...OUTLINED,
  build: 'medium',
  hair: { style: 'quiff', color: BLUE },
  top: { style: 'shirt', color: flat('#fff') },
  bottom: { style: 'trousers', color: flat(BLUE) },
  shoes: { style: 'flat', color: flat(PALE) },
};

/**
 * The pointing hand starts at [64, 38], just left of the nearer card, whose corner is at [72, 32].
 */
const TOUCHING: Pose = {
  ...standing([29, 118], 17.3, 0.2),
  look: 0.6,
  tilt: 4,
  face: 'grin',
  arms: [
    { elbow: [9, 49], wrist: [22, 64], hand: 'none' },
    { elbow: [50, 46], wrist: [64, 38], hand: 'point' },
  ],
};

/** A man picks one of two cards out of the air. */
export function ChoosingCards() {
  return (
    <>
      <Card transform="translate(76 15) rotate(-8)" />
      <G transform="translate(72 32) rotate(6)">
        <Card />
        <Path d={disc([8, 20], 3) + disc([12.5, 20], 3)} stroke={BLUE} strokeWidth={1.1} />
      </G>
      <Figure
        person={MAN}
        pose={TOUCHING}
        parts={['leftArm', 'rightArm', 'leftLeg', 'rightLeg', 'seat', 'torso', 'head']}
      />
      <Path
        d="M29.5 33.4l-1.6 1.8l.7 1.3l-1 10l1.9 3l1.9-3l-1-10l.7-1.3Z"
        fill={PALE}
        stroke={BLUE}
        strokeWidth={0.9}
      />
      {/* Collar and cuff: without their lines, the white shirt looks like bare skin. */}
      <Path
        d="M25.7 28.6l3.8 4.4l3.4-4.2l1.3 1.8l-1.2 4.8l-3.5-2.4l-3.6 2.4l-1.5-4.8ZM61.3 36.6l2.3 4.4"
        fill="#fff"
        stroke={NAVY}
        strokeWidth={0.8}
      />
      <Path d="M22.5 88h3M33.5 88h3" stroke={PALE} strokeWidth={1} />
      <Path
        d="M34 40.5h2.6m-1.3-1.3v2.6M19.5 9L16 6.5M24 5.5L22.5 1.5M30 4.5l.5-3.7M4.5 56L1 58M8 60.5l-2.5 3M113.5 6l2-4.5M121 12l1.4-.8"
        stroke={BLUE}
        strokeWidth={1.2}
      />
    </>
  );
}

function Card({ transform }: { transform?: string }) {
  // The white band runs the full width and would cover the sides of the border, so the outline is
  // a second rectangle painted last. The nearer card passes no transform, because the group around
  // it also turns the two small rings.
  return (
    <G transform={transform}>
      <Rect width={40} height={27} rx={3.5} fill={PALE} />
      <Path d="M0 5h40v5H0Z" fill="#fff" />
      <Rect width={40} height={27} rx={3.5} stroke={BLUE} strokeWidth={1.1} />
    </G>
  );
}
