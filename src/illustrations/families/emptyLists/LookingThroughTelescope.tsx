/*
 * Draws one man in two passes with a telescope between them. The whole figure comes first, the
 * tube is painted over it, and then just the two hands are painted again, so that the fists lie
 * over the tube. Both passes need the same person and pose, or the second pair of hands would miss
 * the arms beneath.
 */
import { G, Path } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';

import { BLUE, flat, NAVY, OUTLINED, PALE } from './outlinedManner';

/**
 * OUTLINED comes first in the spread, so a key written after it wins. It supplies the outline, the
 * ink and the skin.
 */
const MAN: Person = {
  ...OUTLINED,
  build: 'medium',
  hair: { style: 'short', color: BLUE },
  top: { style: 'sweater', color: flat(PALE) },
  bottom: { style: 'trousers', color: flat('#fff') },
  shoes: { style: 'flat', color: flat(BLUE) },
};

/**
 * The wrists follow the telescope. Its axis starts at 22, 24 and rises by 17 degrees, so it passes
 * x 39 near y 19 and x 56 near y 14, about 10 and 8 above the two wrists. Move them together.
 */
const PEERING: Pose = {
  head: 19.5,
  neck: [19, 39],
  hips: [26, 76],
  turn: 0.6,
  look: 1,
  tilt: -6,
  arms: [
    { elbow: [32, 51], wrist: [39, 29], hand: 'fist', bend: -20 },
    { elbow: [46, 41], wrist: [56, 22], hand: 'fist', bend: -25 },
  ],
  legs: [
    { knee: [27, 104], ankle: [23, 132.5], toes: 1 },
    { knee: [48, 96], ankle: [51, 124], toes: 1, tiptoe: 12 },
  ],
};

/** A man searches the distance with a telescope. */
export function LookingThroughTelescope() {
  return (
    <>
      <Figure person={MAN} pose={PEERING} />
      <G transform="translate(22 24) rotate(-17)" stroke={NAVY} strokeWidth={0.9}>
        <Path d="M6-3h20v6H6ZM26-4l24-1.5v11L26 4Z" fill={PALE} />
        <Path d="M0-2.4h6v4.8H0ZM50-6.5h5.5v13H50Z" fill={BLUE} />
      </G>
      <Figure person={MAN} pose={PEERING} parts={['leftHand', 'rightHand']} />
      <Path d="M4.5 12L1 9M10 8.5L8.5 3.5M16.5 8l1.2-5" stroke={BLUE} strokeWidth={1.3} />
    </>
  );
}
