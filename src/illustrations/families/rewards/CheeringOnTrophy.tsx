/*
 * Builds a tall picture of a cup with a man on its rim, a ladder, two sprigs and scattered curls.
 * Repeated parts are worked out once, when the module loads, as path strings, and the component
 * then stacks everything from back to front. The cup is modelled by overlapping fills from dark to
 * light, and the figure is laid over the finished cup.
 */
import { Ellipse, G, Path } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { sparkle } from '@/illustrations/outlines';

const INDIGO = '#363091';
const AMBER = '#F1A32F';
const GOLD = '#FFCF44';
const LIT_GOLD = '#FEDC4E';
const LEAF = '#F6C22C';

const MAN: Person = {
  build: 'medium',
  skin: ['#FBC1B1', '#F09A82'],
  hair: { style: 'quiff', color: INDIGO },
  top: { style: 'tee', color: '#BCD4EE', under: '#fff' },
  bottom: { style: 'trousers', color: '#494CA0' },
  shoes: { style: 'sneaker', color: INDIGO },
};

/**
 * The knees lie at y 85 and 90 and the ankles at 109 and 114, below the front of the rim at 73 +
 * 22 = 95, so the lower legs hang outside the cup.
 */
const CHEERING: Pose = {
  head: 19,
  neck: [114, 45],
  hips: [113, 77],
  turn: -0.25,
  tilt: 4,
  face: 'laugh',
  arms: [
    { elbow: [94, 39], wrist: [88, 23], hand: 'fist' },
    { elbow: [135, 41], wrist: [142, 25], hand: 'open' },
  ],
  legs: [
    { knee: [93, 85], ankle: [89, 109], toes: -1, tiptoe: 20 },
    { knee: [107, 90], ankle: [106, 114], toes: -0.8, tiptoe: 20 },
  ],
};

/**
 * A stem, a leaf at the tip and three pairs of leaves, growing upwards from a root at (0, 0), so
 * that a transform can plant and turn it there. In every pair the right leaf starts 3 units
 * higher: for -8 the left one is at -8 and the right one at -11.
 */
const SPRIG =
  'M0 0Q-3-26 2-50l1 .2Q-1.5-26 1.2 0ZM2-47q-5-9 3-16q4 9-3 16Z' +
  [-8, -21, -34]
    .map((y) => `M-.5 ${y}q-11-2-12-14q10 3 12 14ZM-.2 ${y - 3}q2-11 13-12q-2 11-13 12Z`)
    .join('');

/**
 * The steps follow the slope of the rails. The first rung starts at (50.2, 188) and the last, for
 * step 7, at (66.3, 120.8), both on the left rail, and the shift of (14, 4) ends them on the right
 * one. New rails need new step sizes.
 */
const RUNGS = Array.from({ length: 8 }, (_, step) => `M${50.2 + step * 2.3} ${188 - step * 9.6}l14 4`);
const LADDER = `M48.5 195L68 114M62.5 199L82 118${RUNGS.join('')}`;

/**
 * Even places get a curl that falls and odd places one that runs sideways. The index starts again
 * for every colour.
 */
const curl = ([x, y]: number[], index: number) =>
  `M${x} ${y}${index % 2 ? 'q5-1 4 3t4 3' : 'q-4 2-1 4.5t-2 4.5'}`;

/**
 * The keys serve as both stroke colour and React key. Two lists under the same colour would not
 * merge: the later one would replace the earlier.
 */
const CONFETTI = {
  '#5662AC': [
    [16, 22],
    [66, 4],
    [166, 36],
  ],
  [LIT_GOLD]: [
    [42, 8],
    [58, 32],
    [160, 3],
    [100, 2],
  ],
  '#F0567B': [
    [36, 32],
    [122, 4],
    [176, 18],
  ],
};

/** A man has climbed a giant cup, and cheers from its rim. */
export function CheeringOnTrophy() {
  // The ladder's paler copy has to come before the dark one, which covers all but a thin line at
  // its upper left. The second sprig is mirrored by scale(-1 1) before it is turned and moved.
  return (
    <>
      <Path d="M62 167v14c0 20 53 20 53 0V167Z" fill={AMBER} />
      <Ellipse cx={88.5} cy={167} rx={26.5} ry={14} fill={GOLD} />
      <Path d="M80 142h17q-5 14 3 23c0 8-23 8-23 0q8-9 3-23Z" fill={AMBER} />
      <Path d="M51 82C32 62 30 108 60 122M124 94c22-12 18 32-14 42" stroke={AMBER} strokeWidth={7} />
      <Path d="M49 79C31 64 31 104 56 118M125 92.5c18-8 15 26-11 39.5" stroke={LIT_GOLD} strokeWidth={2.4} />
      <Path d="M48 73c0 44 12 76 39.5 76S127 117 127 73Z" fill="#EEB42E" />
      <Path d="M48 73c0 44 12 76 38 76c21-4 29-36 29-76Z" fill={GOLD} />
      <Path d="M48 73c0 36 8 64 26 73c-8-16-10-44-9-73Z" fill={LIT_GOLD} />
      <Ellipse cx={87.5} cy={73} rx={39.5} ry={22} fill={LIT_GOLD} />
      <Ellipse cx={87.5} cy={72.5} rx={34} ry={17} fill={AMBER} />
      <Path d="M57 80c10-15 51-15 61 0c-12 12.7-49 12.7-61 0Z" fill="#BE7E2A" />
      <Path d="M98 98l-3 15M113 94l-2 23" stroke="#CEA42E" strokeWidth={6} opacity={0.6} />
      <Figure person={MAN} pose={CHEERING} />

      <Path d="M48 194l15-9" stroke="#DCE7F5" strokeWidth={2} opacity={0.5} />
      {/* Without its lit edge, the ladder is lost in the header's blue. */}
      <Path d={LADDER} transform="translate(-.9 -.7)" stroke="#C8D2EB" strokeWidth={2.6} />
      <Path d={LADDER} stroke={INDIGO} strokeWidth={2.6} />
      <Path d={sparkle([58.5, 100], 8)} fill="#fff" />
      <G fill={LEAF}>
        <Path d={SPRIG} transform="translate(25 105) rotate(-12)" />
        <Path d={SPRIG} transform="translate(148 144) rotate(12) scale(-1 1)" />
      </G>
      {Object.entries(CONFETTI).map(([color, places]) => (
        <Path key={color} d={places.map(curl).join('')} stroke={color} strokeWidth={2.4} />
      ))}
    </>
  );
}
