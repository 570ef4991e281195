/*
 * Draws a celebrating trio in front of blobs, plants, balloons and bursts of rays. The people are
 * data: a list pairs every person with a pose, and the component maps the list to figures after
 * the scenery and the cup are painted. Helpers build the repeated pieces, either as path strings
 * or as small components placed by a transform. One floor height is shared by the poses and the
 * shadow, which keeps the feet and the ground together.
 */
import { Ellipse, G, Path } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { standing } from '@/illustrations/figure/poses';
import { Skin } from '@/illustrations/figure/tones';
import { disc, ray, star } from '@/illustrations/outlines';

const YELLOW = '#F5C237';
const RED = '#F25B56';
const BLUE = '#616EBE';
const ICE = '#BCE2F7';
const ICE_SHADE = '#97CCED';
/**
 * Raising or lowering this moves the figures and their shadow, but not their hands, the cup or the
 * plants, which have heights of their own.
 */
const FLOOR = 115;

/**
 * Also the base for both colleagues, so a change here reaches whatever they don't override, such
 * as the shoes.
 */
const WINNER: Person = {
  build: 'medium',
  skin: ['#FABF9D', '#F0A079'],
  hair: { style: 'quiff', color: '#262C3D' },
  top: { style: 'shirt', color: '#8EBEE9' },
  bottom: { style: 'cropped', color: '#24386F' },
  shoes: { style: 'flat', color: '#763548' },
};

/**
 * List order is paint order, so a later person covers an earlier one where they meet. The builds
 * must stay different from one another, because build serves as the React key. In the poses, arms,
 * face and tilt follow the spread of standing and therefore override what it returns.
 */
const COLLEAGUES: [Person, Pose][] = [
  [
    {
      ...WINNER,
      build: 'curvy',
      skin: Skin.brown,
      hair: { style: 'curly', color: '#262C3D' },
      top: { style: 'tee', color: '#F8BD43' },
      bottom: { style: 'skirt', color: '#A665AE' },
    },
    {
      ...standing([59, FLOOR], 10.5, 0.25),
      face: 'laugh',
      tilt: -6,
      arms: [
        { wrist: [43, 53], hand: 'open' },
        { wrist: [74, 51], hand: 'open' },
      ],
    },
  ],
  [
    WINNER,
    {
      ...standing([90, FLOOR], 11.5),
      face: 'laugh',
      tilt: -6,
      arms: [
        { elbow: [76, 69], wrist: [83, 76], hand: 'fist' },
        { wrist: [105, 42], hand: 'fist' },
      ],
    },
  ],
  [
    {
      ...WINNER,
      build: 'slim',
      hair: { style: 'bob', color: '#763548' },
      glasses: '#262C3D',
      top: { style: 'sweater', color: '#F16CAC' },
    },
    {
      ...standing([126, FLOOR], 10, -0.25),
      face: 'grin',
      tilt: 6,
      arms: [
        { elbow: [116, 74], wrist: [109, 69], hand: 'thumbUp' },
        { wrist: [141, 56], hand: 'open' },
      ],
    },
  ],
];

/**
 * Joins the rays around one centre into a single path. The scene calls it twice per centre with
 * interleaved angles, so the colours alternate: on the left 190, 235 and 280 are yellow, with 212
 * and 258 red between them.
 */
const burst = (x: number, y: number, angles: number[]) =>
  angles.map((angle) => ray([x, y], 9, 19, angle)).join('');

/** Two colleagues cheer the one who holds up the cup. */
export function AwardParty() {
  // The cup precedes the figures so that the winner's fist, with its wrist at (105, 42), covers
  // the stem at x 107.
  return (
    <>
      <G fill="#E1E1E1" fillOpacity={0.2}>
        <Path d="M1 72C-2 30 40 2 84 8s92-4 98 48s-40 68-84 78S4 116 1 72Z" />
        <Path d="M14 50C24 10 70-4 116 2s62 48 54 88s-56 40-92 36S4 90 14 50Z" />
      </G>
      <Ellipse cx={91} cy={FLOOR} rx={66} ry={3.5} fill="#E1E1E1" />
      <Plant x={37} />
      <Plant x={144} />
      <Path
        d={burst(40, 34, [190, 235, 280]) + burst(148, 36, [-70, -20, 30])}
        stroke={YELLOW}
        strokeWidth={1.6}
      />
      <Path d={burst(40, 34, [212, 258]) + burst(148, 36, [-45, 5])} stroke={RED} strokeWidth={1.6} />
      <Path d={`${disc([84, 20], 1.5)}M116 44h4m-2-2v4M52 22h4m-2-2v4`} stroke="#61C8A7" strokeWidth={1} />
      <Path d={star([86, 33], 2.8) + star([118, 17], 2.4) + disc([30, 46], 1.2)} fill={BLUE} />
      <Balloon transform="translate(67 23.5)" color="#FBBF45" shade="#F68B1B" />
      <Balloon transform="translate(47.5 36) scale(.6)" color={BLUE} shade="#3D48A5" />
      <Balloon transform="translate(130.5 26)" color={RED} shade="#E21D25" />

      <Path d="M101 23q-6 0 0 6M113 23q6 0 0 6M107 32v10m-3 .5h6" stroke="#F68A19" strokeWidth={1.5} />
      <Path d="M100.5 21h13q0 12-6.5 12t-6.5-12Z" fill="#F8BD43" />
      <Path d={star([107, 26], 2.8)} fill="#fff" />
      {COLLEAGUES.map(([person, pose]) => (
        <Figure key={person.build} person={person} pose={pose} />
      ))}
    </>
  );
}

/**
 * The origin is the rim of the pot, where the leaves meet. With the group at y 104 and a pot 10
 * high, the foot is at 114, within the floor shadow.
 */
function Plant({ x }: { x: number }) {
  return (
    <G transform={`translate(${x} 104)`}>
      <Path
        d="M0 0q-6-10 0-20q6 10 0 20q0-10 8-13q0 10-8 13q-7-2-7-10q6 2 7 10ZM-5 0H5L3.5 10h-7Z"
        fill={ICE}
      />
      <Path d="M0 0v-20q6 10 0 20l8-13q0 10-8 13ZM2 0h3L3.5 10h-2Z" fill={ICE_SHADE} />
    </G>
  );
}

/**
 * The lighter disc is smaller and moved up and left, so the shade remains visible as a crescent at
 * the lower right. The origin is the balloon's middle, and a scale in the transform thins the
 * string too: at .6 its stroke goes from 0.5 to 0.3.
 */
function Balloon({ transform, color, shade }: { transform: string; color: string; shade: string }) {
  return (
    <G transform={transform}>
      <Path d="M0 7q-2 3 0 5t0 5" stroke="#97A2B4" strokeWidth={0.5} />
      <Path d={`${disc([0, 0], 6)}M0 5l1.3 2.6h-2.6Z`} fill={shade} />
      <Path d={disc([-0.7, -0.6], 5.1)} fill={color} />
      <Path d="M-3.6-1q.3-2 2.2-2.7" stroke="#fff" strokeWidth={1.1} opacity={0.5} />
    </G>
  );
}
