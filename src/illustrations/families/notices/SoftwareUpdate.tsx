/*
 * Draws a figure pointing at a phone that shows an update under way, with gears behind the phone
 * and a speech bubble above the figure. The picture relies on paint order: the phone covers the
 * left half of the large gear, and the figure comes after the phone because her hand lies over its
 * screen. The bubble goes last, and its white edge parts it from the phone's corner.
 */
import { Ellipse, G, Path, Rect } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { anglesAround, disc, gear, pointAt } from '@/illustrations/outlines';

const NAVY = '#03053e';
const VIOLET = '#7914aa';
const PINK = '#f71566';
const PINK_SHADE = '#b2148a';
const MIST = '#e7ecf9';

/**
 * One path per letter of UPDATE. Each opens with an absolute move, so they can be joined into one
 * string without a separator and still stay apart.
 */
const UPDATE_LETTERS = [
  'M52.7 81.8v3a1.45 1.45 0 0 0 2.9 0v-3',
  'M57.7 86.3v-4.5h1.4a1.35 1.35 0 0 1 0 2.7h-1.4',
  'M62.2 81.8h1a2.1 2.25 0 0 1 0 4.5h-1Z',
  'M66.7 86.3l1.75-4.5l1.75 4.5M67.3 85h2.3',
  'M71.2 81.8h3.3M72.85 81.8v4.5',
  'M79 81.8h-2.7v4.5H79M76.3 84h2.3',
];

const WOMAN: Person = {
  build: 'slim',
  skin: ['#f4caab', '#e5ac80'],
  hair: { style: 'long', color: NAVY },
  top: { style: 'sweater', color: ['#fe958f', '#f77c77'] },
  bottom: { style: 'cropped', color: ['#435ac2', '#0f24a4'] },
  shoes: { style: 'flat', color: ['#fff', NAVY] },
};

/**
 * The pointing wrist at x 41 is already past the phone's left edge at 32.9 and the screen's at
 * 36.6. Move the phone and this arm must follow.
 */
const REACHING: Pose = {
  head: 13.8,
  neck: [19, 56],
  hips: [18.5, 81.5],
  turn: 0.5,
  look: 0.7,
  tilt: -3,
  arms: [
    { elbow: [10.5, 73], wrist: [9.5, 85] },
    { elbow: [29.5, 72], wrist: [41, 69.5], hand: 'point', bend: -12 },
  ],
  legs: [
    { knee: [16, 102], ankle: [11.5, 121] },
    { knee: [23.5, 101.5], ankle: [23.5, 121] },
  ],
};

/** A woman starts the update of a phone taller than she is. */
export function SoftwareUpdate() {
  return (
    <>
      <Path d={gear([98.7, 91], 30.5, 10) + gear([116.4, 28.7], 14, 8)} fill={PINK} fillRule="evenodd" />
      <Path d={disc([98.7, 91], 14)} stroke={PINK_SHADE} strokeWidth={5} />
      <Path d={disc([116.4, 28.7], 6.4)} stroke={PINK_SHADE} strokeWidth={2.3} />
      <Ellipse cx={21} cy={122.8} rx={20} ry={3.2} fill="#c3cdec" />
      <UpdatingPhone />
      <Figure person={WOMAN} pose={REACHING} />
      <Path
        d="M8.6 .6H33.7a8 8 0 0 1 8 8v16a8 8 0 0 1-8 8H26l-4.8 4.8l-4.8-4.8H8.6a8 8 0 0 1-8-8v-16a8 8 0 0 1 8-8Z"
        fill={MIST}
        stroke="#fff"
        strokeWidth={1.2}
      />
      <Path d={gear([21.2, 16.6], 9.5, 8)} fill={PINK} fillRule="evenodd" />
    </>
  );
}

/**
 * Everything here is centred on x 65.8, the middle of both body and screen. Of the twelve dots in
 * the ring the first three are faint, which leaves nine solid. The bar below is set by hand to a
 * similar share: 34.4 filled of the 44.3 inside its margins, about 78 percent. Neither follows the
 * other, so change both to show another progress.
 */
function UpdatingPhone() {
  return (
    <G>
      <Rect x={32.9} y={13.9} width={65.8} height={111.7} rx={8} fill={NAVY} />
      <Rect x={36.6} y={20.9} width={58.4} height={95.1} rx={2.5} fill={MIST} />
      <Path d="M60.8 17.5h10M58.8 120.8h14" stroke={MIST} strokeWidth={1.1} opacity={0.5} />
      {anglesAround(12, -15).map((angle, index) => (
        <Path
          key={angle}
          d={disc(pointAt([65.8, 55.3], 14.4, angle), 2.55)}
          fill={VIOLET}
          opacity={index < 3 ? 0.49 : 1}
        />
      ))}
      <Path d={UPDATE_LETTERS.join('')} stroke={VIOLET} strokeWidth={0.9} />
      <Rect x={42.5} y={94.3} width={46.5} height={6.2} rx={3.1} fill="#fff" />
      <Rect x={43.6} y={95.3} width={34.4} height={4.2} rx={2.1} fill={VIOLET} />
    </G>
  );
}
