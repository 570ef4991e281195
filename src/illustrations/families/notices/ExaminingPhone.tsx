/*
 * Draws a man on a stool who holds a magnifying glass up to a large phone. The phone and plants
 * come first, then the stool, the man and the glass. His left hand is then painted a second time,
 * so that the handle passes between hand and body.
 */
import { Circle, Ellipse, Path, Rect } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';

const MAN: Person = {
  build: 'medium',
  skin: '#FABEA5',
  hair: { style: 'short', color: '#755946' },
  beard: '#755946',
  top: { style: 'sweater', color: ['#FF6574', '#e84c5f'] },
  bottom: { style: 'trousers', color: ['#14336D', '#0E2253'] },
  shoes: { style: 'flat', color: '#0E2253' },
};

/**
 * The pose is fitted to the props by coordinates. The hips are just above the stool's seat at y
 * 96, the ankle at [111, 116] rests near its rung at y 122, and the other foot reaches the floor.
 * The first wrist is beside the lower end of the handle.
 */
const PEERING: Pose = {
  head: 18,
  neck: [113, 54],
  hips: [122, 88],
  turn: -0.7,
  tilt: 8,
  face: 'puzzled',
  arms: [
    { elbow: [103, 74], wrist: [89, 71], hand: 'fist', bend: 10 },
    { elbow: [123, 76], wrist: [109, 85] },
  ],
  legs: [
    { knee: [99, 104], ankle: [97, 132.5] },
    { knee: [99, 95], ankle: [111, 116], tiptoe: 10 },
  ],
};

/** A man on a stool turns a magnifying glass on a phone that shows a warning. */
export function ExaminingPhone() {
  // Both figures need the same person and pose, or the repeated hand would not cover the first
  // one. The handle starts at [79, 62], about 11.2 from the lens's centre and so on its rim of
  // radius 11. The phone's side button is painted before the body and sticks out by 2.
  return (
    <>
      <Ellipse cx={69.5} cy={138} rx={69} ry={3.5} fill="#0B2252" opacity={0.2} />
      <Path d="M86.5 26v12" stroke="#4592D1" strokeWidth={3} />
      <Rect x={18} y={1} width={68} height={137} rx={10} fill="#4592D1" />
      <Rect x={22} y={5} width={60} height={129} rx={7} fill="#fff" stroke="#EEE" />
      <Path d="M40 4h24v2q0 4-4 4H44q-4 0-4-4Z" fill="#4592D1" />
      <Path
        d="M30 19h44v8H30ZM30 94h44v10H30ZM30 114h44v10H30Z"
        fill="#F8F8F8"
        stroke="#F8F8F8"
        strokeWidth={6}
      />
      <Path
        d="M32 20.5h26M32 25.5h38M32 96.5h38M32 101.5h24M32 116.5h38M32 121.5h30"
        stroke="#D0DAED"
        strokeWidth={2}
      />
      <Rect x={27} y={35} width={50} height={51} rx={4} fill="#F8F8F8" />
      <Path
        d="M47.5 46a4.5 4.5 0 0 1 9 0l-1.5 19a3 3 0 0 1-6 0ZM48 76a4 4 0 0 0 8 0a4 4 0 0 0-8 0Z"
        fill="#FDD053"
      />

      <Path d="M20 138C8 128 4 112 9 96c11 12 15 26 11 42Z" fill="#FDD564" />
      <Path
        d="M19 138c-10-1-17-8-18-19c10 2 16 9 18 19ZM20 138c-4-10-2-20 4-28c4 10 2 20-4 28ZM20 138c2-8 8-12 16-12c-2 8-8 12-16 12Z"
        fill="#42B498"
      />

      <Path d="M114 97l-5 40M129 97l5 40M111.5 122h20.5" stroke="#2D2D2D" strokeWidth={2} />
      <Path d="M111 96h21" stroke="#333" strokeWidth={5} />
      <Figure person={MAN} pose={PEERING} />
      <Path d="M79 62l6.5 13" stroke="#45A184" strokeWidth={3.4} />
      <Circle cx={74} cy={52} r={11} fill="#4592D1" fillOpacity={0.17} stroke="#D0DAED" strokeWidth={3.4} />
      <Figure person={MAN} pose={PEERING} parts={['leftHand']} />
    </>
  );
}
