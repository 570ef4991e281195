/*
 * Draws a man with a briefcase climbing five steps to a trophy, with paper planes behind him. The
 * briefcase is painted before the figure, so his hand lies over the handle. The steps are painted
 * after the trophy and hide the bottom edge of its base.
 */
import { Path, Rect } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';

const TEAL = '#65cbc2';

const MAN: Person = {
  build: 'medium',
  skin: ['#f8a37b', '#f68a76'],
  hair: { style: 'short', color: '#1f2c54' },
  top: { style: 'shirt', color: '#3684ef', sleeves: 'rolled' },
  bottom: { style: 'trousers', color: ['#183c5e', '#1f2c54'] },
  shoes: { style: 'flat', color: '#1f2c54' },
};

/**
 * The feet belong to two different steps: the ankle at [22, 105.5] is above the first, whose top
 * is at y 112.2, and the one at [53, 96.2] is above the second, at 99.8. The first arm ends just
 * over the briefcase handle, and the other reaches towards the trophy.
 */
const CLIMBING: Pose = {
  head: 13.5,
  neck: [46, 46],
  hips: [38, 71],
  turn: 0.8,
  tilt: -22,
  face: 'grin',
  arms: [
    { elbow: [31, 58], wrist: [23, 68], hand: 'fist' },
    { elbow: [58, 57], wrist: [70, 52], hand: 'offer' },
  ],
  legs: [
    { knee: [33, 90], ankle: [22, 105.5], tiptoe: 25 },
    { knee: [56, 77], ankle: [53, 96.2] },
  ],
};

/**
 * A step starts 38 further right and 12.4 higher than the one before. The last, with step 4,
 * begins at x 152 and y 62.6, under the trophy's base, which spans x 162 to 184.
 */
const TREADS = [0, 1, 2, 3, 4].map((step) => `M${step * 38} ${112.2 - step * 12.4}h38v8.6h-38Z`).join('');

/** A man climbs stairs towards a trophy. */
export function ClimbingToTrophy() {
  return (
    <>
      <Path
        d="M124 6c-18 2-30 12-22 19c7 5 12-5 4-7c-10-2-18 10-18 23M204 73c-9 6-10 14-4 15s6-7 0-5c-6 3 0 13 10 14"
        stroke={TEAL}
        strokeWidth={0.9}
        strokeDasharray={[2, 3]}
      />
      <Path d="M126.5 1L147 0l-15 4ZM201 66l13-5.3l-9.5 7Z" fill="#a2debd" />
      <Path d="M147 0l-10 7.3l-3.5-2.8ZM214 60.7l-4 10.5l-4-3Z" fill={TEAL} />
      <Path d="M132 4l15-4l-13.5 4.5l-1.5 3ZM204.5 67.7l9.5-7l-8 7.5l-1 3Z" fill="#b5e6ea" />

      <Path d="M17 76v-3h7v3" stroke="#196265" strokeWidth={1.2} />
      <Rect x={11.6} y={75.5} width={18} height={12.5} rx={1.5} fill="#fccd37" />
      <Path d="M11.6 77q0-1.5 1.5-1.5h15q1.5 0 1.5 1.5v3.5q-9 3-18 0Z" fill="#f89b17" />
      <Path d="M16 80.5v2M25 80.5v2" stroke="#fff" strokeWidth={1.2} />
      <Figure person={MAN} pose={CLIMBING} />

      <Path d="M162 20c-10-3-8 15 4 16M184 20c10-3 8 15-4 16" stroke="#fab414" strokeWidth={2.4} />
      <Path d="M160.5 15h25c0 16-3 24-10 28v9h-5v-9c-7-4-10-12-10-28Z" fill="#f89b17" />
      <Path d="M173 15h12.5c0 17-4 26-12.5 29Z" fill="#fab414" />
      <Path d="M179 18q.5 3.5 4 4q-3.5.5-4 4q-.5-3.5-4-4q3.5-.5 4-4Z" fill="#fff" />
      <Rect x={166} y={51} width={14} height={6} rx={1.5} fill="#fccd37" />
      <Rect x={162} y={55.5} width={22} height={7.5} rx={1.5} fill="#f89b17" />
      <Path d={TREADS} fill={TEAL} />
      <Path d="M173 4v6M158 6.5l4 4.5M188 6.5l-4 4.5" stroke="#fccd37" strokeWidth={2} />
    </>
  );
}
