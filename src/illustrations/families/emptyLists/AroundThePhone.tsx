/*
 * Draws a scene of three people around a large phone, on one shared set of coordinates. Each
 * `Person` says how someone looks and each `Pose` where the joints are, and `Figure` combines the
 * two. Props such as the speech bubble, the like sign and the laptop are placed by hand to meet
 * the hands, so moving a wrist means moving its prop as well. Depth comes from painting order
 * alone.
 */
import { Circle, Ellipse, Path, Rect } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { standing } from '@/illustrations/figure/poses';
import { disc } from '@/illustrations/outlines';

const CHARCOAL = '#4D4D4D';
const GREY = '#AFAEAE';
const YELLOW = '#DBB205';
const PURPLE = '#965CF2';
const RED = '#DD4752';
// White things need an edge on a white page.
const CARD = { fill: '#fff', stroke: '#D8D8D8', strokeWidth: 2 };

const WOMAN: Person = {
  build: 'curvy',
  skin: ['#E8C087', '#D6A76B'],
  hair: { style: 'long', color: CHARCOAL },
  top: { style: 'tee', color: '#8B3D9B', under: '#FCFCFC' },
  bottom: { style: 'skirt', color: '#8B3D9B' },
  shoes: { style: 'heel', color: CHARCOAL },
};

/**
 * The spread comes first so that the fields after it win. The right wrist, at [86, 93], is held
 * just below the tip of the speech bubble at [86, 79].
 */
const REACHING: Pose = {
  ...standing([40, 258], 29, 0.25),
  look: 0.6,
  tilt: -6,
  face: 'grin',
  arms: [
    { elbow: [9, 142], wrist: [20, 160], hand: 'flat' },
    { elbow: [79, 120], wrist: [86, 93], hand: 'open' },
  ],
};

const MAN: Person = {
  build: 'medium',
  skin: ['#F3C699', '#E2AC7B'],
  hair: { style: 'quiff', color: '#4A230D' },
  top: { style: 'jacket', color: ['#7E3F0A', '#633001'], under: ['#F4F7F7', '#CECECE'] },
  bottom: { style: 'trousers', color: CHARCOAL },
  shoes: { style: 'flat', color: '#633001' },
};

/**
 * The wrist is 10 units below the like sign, whose lower edge is at 38 + 44 = 82, so the hand
 * reaches up to it.
 */
const APPROVING: Pose = {
  ...standing([302, 258], 30, -0.25),
  look: -0.5,
  tilt: 4,
  arms: [{ elbow: [262, 120], wrist: [254, 92], hand: 'flat' }],
};

/**
 * Borrows the man's skin tones, so `MAN` has to be declared above.
 */
const WRITER: Person = {
  build: 'medium',
  skin: MAN.skin,
  hair: { style: 'cap', color: YELLOW },
  beard: CHARCOAL,
  top: { style: 'sweater', color: YELLOW },
  bottom: { style: 'trousers', color: ['#777', '#5C5C5C'] },
  shoes: { style: 'sneaker', color: CHARCOAL },
};

/**
 * Seated, so neck and hips are set directly instead of through `standing`. The legs cross: the
 * knees lie 39 to either side of the hips at 192, and each ankle lies on the other side. Both
 * wrists end behind the laptop, which is painted later and covers them, so no hands are drawn.
 */
const TYPING: Pose = {
  head: 28,
  neck: [192, 198],
  hips: [192, 250],
  look: -0.3,
  tilt: -5,
  arms: [
    { elbow: [163, 230], wrist: [180, 243], hand: 'none' },
    { elbow: [221, 230], wrist: [204, 243], hand: 'none' },
  ],
  legs: [
    { knee: [153, 251], ankle: [207, 263], toes: 0.8 },
    { knee: [231, 251], ankle: [177, 263], toes: -0.8 },
  ],
};

/** Three people laugh at a post, like it and write the next. */
export function AroundThePhone() {
  // Later elements cover earlier ones. The man is drawn whole, then the like sign, then his left
  // hand once more, so that the hand lies over the sign while the arm stays behind it. The second
  // `Figure` needs the same person and pose, or the hand would come away from the arm.
  return (
    <>
      <Ellipse cx={167.5} cy={262} rx={167} ry={11} fill={GREY} opacity={0.2} />
      <Phone />
      <Figure person={MAN} pose={APPROVING} />

      <Path d="M66 16h32q12 0 12 12v28q0 12-12 12h-4l-8 11l-7-11H66q-12 0-12-12V28q0-12 12-12Z" {...CARD} />
      <Circle cx={82} cy={42} r={19} fill={YELLOW} />
      <Path d="M71 38q3.5-5 7 0M86 38q3.5-5 7 0" stroke={CHARCOAL} strokeWidth={2.4} />
      <Path d="M71 43h22a11 12 0 0 1-22 0Z" fill="#050505" />
      <Path d="M75.5 52.6q6.5-7 13 0q-6.5 4.8-13 0Z" fill={RED} />
      <Figure person={WOMAN} pose={REACHING} />

      <Rect x={228} y={38} width={48} height={44} rx={9} fill={PURPLE} />
      <Path
        d="M239 57h5v15h-5ZM246 57q5-4 5-11q6-1 5.5 6l-.8 4H263q3.5.5 2.6 4l-2.4 9q-.8 3-4 3H246Z"
        fill="#fff"
      />
      <Figure person={MAN} pose={APPROVING} parts={['leftHand']} />

      <Figure person={WRITER} pose={TYPING} />
      <Path d="M171 219h42q3 0 2.8 3l-1.8 26h-44l-1.8-26q-.2-3 2.8-3Z" fill="#C1C1C1" />
      <Path d="M168 249h48" stroke={GREY} strokeWidth={3.4} />
      <Circle cx={192} cy={233} r={4} fill="#fff" opacity={0.57} />

      <Rect x={88} y={224} width={42} height={42} rx={9} {...CARD} />
      <Path d="M106 234l-3 22M115 234l-3 22M99.5 241h20M98.5 249h20" stroke={PURPLE} strokeWidth={3.4} />
    </>
  );
}

function Phone() {
  // The white screen leaves a rim of 6 units on all four sides of the body, and its top edge dips
  // by 8 for the notch. The three dots in the blue bubble are strokes only .1 long: the round line
  // ends set by the root group turn them into dots.
  return (
    <>
      <Rect x={108} y={1} width={124} height={256} rx={17} fill={CHARCOAL} />
      <Path
        d="M125 7h22q1 8 8 8h30q7 0 8-8h22q11 0 11 11v222q0 11-11 11h-90q-11 0-11-11V18q0-11 11-11Z"
        fill="#fff"
      />
      <Path d={`${disc([133, 37], 10)}M127 54h86q4 0 4 4v58q0 4-4 4h-86q-4 0-4-4V58q0-4 4-4Z`} fill={GREY} />
      <Path d={`${disc([194, 73], 7)}M132 112l24-32l17 22l10-12l20 22Z`} fill="#D8D8D8" />
      <Path d="M151 33h38M151 42h22M125 155h88M125 164h42" stroke={GREY} strokeWidth={4} />
      <Path d="M133 145c-16-10-8-22 0-14c8-8 16 4 0 14Z" fill={RED} />
      <Path d="M155 128h11q6 0 6 6v1q0 6-6 6h-7l-6 5v-5.3q-4-1.2-4-6.7q0-6 6-6Z" fill="#3194F7" />
      <Path d="M155.5 134.5h.1M160.5 134.5h.1M165.5 134.5h.1" stroke="#fff" strokeWidth={2.8} />
    </>
  );
}
