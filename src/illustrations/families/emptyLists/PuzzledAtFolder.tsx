/*
 * Builds a folder in layers, with a tilted sheet between its back and its front, and stands a man
 * before it. The sheet is painted before the front panels, which is why its lower part seems to be
 * inside the folder. One question mark outline serves three times, at different scales.
 */
import { Ellipse, G, Path } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { standing } from '@/illustrations/figure/poses';
import { QUESTION_MARK } from '@/illustrations/outlines';

/**
 * Both skin tones and the clothes are given here in full, since this man takes nothing from a
 * shared base.
 */
const MAN: Person = {
  build: 'medium',
  skin: ['#FFBA99', '#EFA07C'],
  hair: { style: 'short', color: '#253238' },
  top: { style: 'jacket', color: '#6A1CA6', under: ['#fff', '#F2F2F2'], tie: '#F15A24' },
  bottom: { style: 'trousers', color: '#28353A' },
  shoes: { style: 'flat', color: '#28353A' },
};

/**
 * The spread must stay first: standing supplies the base pose, and the keys after it replace its
 * values. The second arm has its wrist at y 34, above its elbow at y 48, and is the one raised to
 * the head.
 */
const SCRATCHING_HEAD: Pose = {
  ...standing([145, 157], 20.5, -0.2),
  look: -0.5,
  tilt: -6,
  face: 'puzzled',
  arms: [
    { elbow: [126, 76], wrist: [112, 80], hand: 'relaxed', bend: -12 },
    { elbow: [173, 48], wrist: [159, 34], hand: 'relaxed', bend: -25 },
  ],
};

/** A man scratches his head beside a folder that holds only a question; 183 × 162. */
export function PuzzledAtFolder() {
  // The darker front panel reaches 4 units further right than the bright one painted over it, and
  // that strip shows as the folder's edge. Scaling a mark scales its line too: 3.8 becomes about
  // 3.6 at .95 and about 2.4 at .62, while the sheet's 3.6 grows to 5.4 at 1.5.
  return (
    <>
      <Ellipse cx={91.5} cy={156.5} rx={91.5} ry={5.5} fill="#B0B0B0" opacity={0.25} />
      <Path d="M1 67q-.6-5 4.5-5H30q3 0 4.5 2.5L38 70h60q5 0 5.5 5l6 81H16q-5 0-5.5-5Z" fill="#D2A600" />
      <G transform="rotate(-7 60 80)">
        <Path d="M29 27h48l17 17v80H26V30q0-3 3-3Z" fill="#fff" stroke="#E6E6E6" strokeWidth={1.2} />
        <Path d="M77 27l17 17H80q-3 0-3-3Z" fill="#F2F2F2" stroke="#E6E6E6" strokeWidth={1.2} />
        <Path d={QUESTION_MARK} transform="translate(58 57) scale(1.5)" stroke="#CCC" strokeWidth={3.6} />
      </G>
      <Path d="M24 83h93q5.5 0 5 5l-8 63q-.6 5-5.6 5H16Z" fill="#E6B525" />
      <Path d="M24 83h89q5.5 0 5 5l-8 63q-.6 5-5.6 5H16q-5.5 0-5-5l7.5-63q.6-5 5.5-5Z" fill="#FFC726" />
      <Path d="M53 106l23 27m3-27l-29 27" stroke="#D2A600" strokeWidth={7.5} />
      <Figure person={MAN} pose={SCRATCHING_HEAD} />
      <G stroke="#DCC6F7" strokeWidth={3.8}>
        <Path d={QUESTION_MARK} transform="translate(127 14) rotate(-18) scale(.95)" />
        <Path d={QUESTION_MARK} transform="translate(148 11) rotate(12) scale(.62)" />
      </G>
    </>
  );
}
