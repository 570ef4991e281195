/*
 * Draws a woman pointing at a search box that overlaps a laptop on both sides. Pale gears and
 * tiles form the background, followed by the laptop and its page, then the box and pointer. The
 * figure is painted last, in front of it all.
 */
import { Circle, Path, Rect } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { standing } from '@/illustrations/figure/poses';
import { disc, gear } from '@/illustrations/outlines';

const INK = '#263238';
const YELLOW = '#FFC727';
const PALE = '#EBEBEB';

const SEARCHER: Person = {
  build: 'slim',
  skin: '#F7A9A0',
  hair: { style: 'ponytail', color: INK },
  top: { style: 'sweater', color: [YELLOW, '#EBAA12'] },
  bottom: { style: 'cropped', color: ['#37474F', INK] },
  shoes: { style: 'sneaker', color: YELLOW },
};

/**
 * The feet are at y 330, just above the floor line at 331. The pointing wrist at [142, 158] is
 * level with the middle of the search box, whose left edge is at x 160.
 */
const REACHING: Pose = {
  ...standing([72, 330], 43, 0.4),
  look: 0.7,
  tilt: -4,
  face: 'grin',
  arms: [
    { elbow: [28, 160], wrist: [46, 184], hand: 'fist' },
    { elbow: [106, 163], wrist: [142, 158], hand: 'point' },
  ],
};

/**
 * Lays out three rows of three squares, 15 wide with gaps of 6. Index 5, for example, is column 2
 * of row 1 and starts at [596, 253].
 */
const TILES = Array.from(
  { length: 9 },
  (_, index) => `M${554 + (index % 3) * 21} ${232 + Math.floor(index / 3) * 21}h15v15h-15Z`,
).join('');

/** A woman points to a search box that is wider than its laptop. */
export function SearchOnLaptop() {
  // The yellow button covers the box's border as well: it ends at x 572, where the edge at 570
  // plus half the stroke of 4.4 gives 572.2. The magnifier's handle starts at [542, 163], on the
  // rim of its lens, so the two move together.
  return (
    <>
      <Path d={gear([556, 54], 52, 9) + gear([146, 36], 32, 8) + TILES} fill={PALE} fillRule="evenodd" />
      <Path d="M4 331h607" stroke={INK} strokeWidth={2} />
      <Rect x={176} y={62} width={356} height={252} rx={14} fill={INK} />
      <Rect x={190} y={76} width={328} height={220} rx={4} fill="#fff" />
      <Path d="M190 102V80q0-4 4-4h320q4 0 4 4v22Z" fill="#455A64" />
      <Circle cx={206} cy={89} r={5} fill={YELLOW} />
      <Path d={disc([222, 89], 5) + disc([238, 89], 5)} fill="#fff" />
      <Path d="M222 220h130M222 244h170M222 268h100" stroke={PALE} strokeWidth={10} />
      <Path d="M140 308h428v6q0 16-18 16H158q-18 0-18-16Z" fill="#DBDBDB" />
      <Path d="M318 308h72q0 8-8 8h-56q-8 0-8-8ZM143 323h422q-5 7-15 7H158q-10 0-15-7Z" fill="#C7C7C7" />
      <Rect x={160} y={128} width={410} height={58} rx={12} fill="#fff" stroke="#C7C7C7" strokeWidth={4.4} />
      <Path d="M500 126h58q14 0 14 14v34q0 14-14 14h-58Z" fill={YELLOW} />
      <Path d={`${disc([533, 154], 12)}M542 163l10 10`} stroke="#fff" strokeWidth={5} />
      <Path d="M198 143v28M193 142h10M193 172h10" stroke={INK} strokeWidth={3} />
      <Path d="M448 198v46l11-10l9 19l9-4l-9-19h15Z" fill={INK} />
      <Figure person={SEARCHER} pose={REACHING} />
    </>
  );
}
