/*
 * Draws a seated man next to an open wallet, with a banknote that has a face and an arm. The
 * wallet is made in layers, with the note between its back and its front, and the man is added
 * last by one Figure call with a chosen list of parts. Groups hold the stroke colour and width,
 * and single paths inside them override these where needed.
 */
import { Ellipse, G, Path } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { disc } from '@/illustrations/outlines';

/**
 * Outlines the wallet and also the figure, which ties their line work together.
 */
const BROWN = '#603A17';
const TAN = '#C3996B';
const TAN_SHADE = '#A07952';
const DARK_GREEN = '#016938';

const MAN: Person = {
  build: 'medium',
  outline: BROWN,
  ink: BROWN,
  skin: ['#FED9A8', '#F4C28C'],
  hair: { style: 'short', color: '#7A4A21' },
  top: { style: 'sweater', color: ['#FFE07D', '#FFC250'], under: '#fff' },
  bottom: { style: 'trousers', color: ['#8EC640', '#6FA336'] },
  shoes: { style: 'sneaker', color: TAN },
};

/**
 * The legs are crossed: the first goes from a knee at x 11 to an ankle at 58, the second from 80
 * back to 32. Swapping the ankles would uncross them.
 */
const MOPING: Pose = {
  head: 31,
  neck: [46, 56],
  hips: [44, 108],
  turn: 0.1,
  look: 0.6,
  tilt: 9,
  face: 'sad',
  arms: [
    { elbow: [18, 90], wrist: [16, 105], hand: 'relaxed', bend: -15 },
    { elbow: [73, 90], wrist: [95, 80], hand: 'offer', bend: 10 },
  ],
  legs: [
    { knee: [11, 113], ankle: [58, 124], toes: 0.8 },
    { knee: [80, 113], ankle: [32, 124], toes: -0.8 },
  ],
};

/** A man sits beside his wallet, whose last banknote is as sad as he is. */
export function EmptyWallet() {
  // The note reaches down to y 105, but the wallet's front begins between 97 and 100.5, so
  // painting the front later tucks the note in. The note's arm comes after the front because it
  // bends over the edge, ending at (115.8, 100). The eyes are discs of radius 0.45 whose inherited
  // 1.1 stroke brings them to a radius of 1.
  return (
    <>
      <Ellipse cx={128.7} cy={125} rx={33.3} ry={9} fill="#E6E7E8" fillOpacity={0.1} />
      <Path d="M103 96q13-3 25 2q13-5 27-2v8H103Z" fill={TAN_SHADE} stroke={BROWN} strokeWidth={1.3} />
      <G stroke={DARK_GREEN} strokeWidth={1.1}>
        <Path d="M121 105q1-12-3-19q8-4 16-1.5q4 9 2 20.5Z" fill="#8EC640" />
        <Path d="M121.5 87.2q5-2 10.5-.8" stroke="#CEF978" />
        <Path d="M125 96q3-3 6-.4M135.8 96q4.5-1.5-1.8-4" />
        <Path d={disc([124.8, 90.6], 0.45) + disc([130.4, 90.2], 0.45)} />
      </G>
      <G stroke={BROWN} strokeWidth={1.3}>
        <Path
          d="M104 97l24.5 3.5L153.4 97q3-.4 3 2.6V123.4q0 3-3 3.2L128.5 123L104 126.6q-3-.2-3-3.2V99.6q0-3 3-2.6Z"
          fill={TAN}
        />
        <Path
          d="M106 104l18 1.5v4l-18-.5ZM106 113.5h18v4l-18 1ZM134 105.5l17-1.5v16l-5-.6q-2-10-12-13.9Z"
          fill={TAN_SHADE}
          strokeWidth={1}
        />
        <Path d="M128.5 100.5V123" />
        <Path d="M105 123l20-2.6M132 120.4l11 1.5" strokeWidth={0.7} strokeDasharray="1.5 2" />
      </G>
      <Path d="M120.4 94q-5 0-4.6 6" stroke={DARK_GREEN} strokeWidth={1.3} />
      <Figure
        person={MAN}
        pose={MOPING}
        parts={['rightArm', 'leftArm', 'leftLeg', 'rightLeg', 'seat', 'torso', 'head', 'leftHand']}
      />
    </>
  );
}
