// The pictures on the bands of the evaluation cards: line work on one blob, which shows about 68 wide on each.
import { G, Path } from 'react-native-svg';

import type { Drawing, Family } from '@/illustrations/Drawing';
import { disc, type Point, star } from '@/illustrations/outlines';

import { roundedBox } from './roundedBox';

/** 135 by 140. */
const BLOB =
  'M54 0C70 0 78 7 93 9C116 12 135 27 135 53C135 68 129 76 128 90C126 119 107 140 80 140C66 140 58 134 45 132C19 128 0 111 0 86C0 72 6 63 7 49C9 20 27 0 54 0Z';
const LAVENDER = '#8A82CD';

/**
 * Joins the circles into one path string, so that a whole row of dots costs a single Path.
 */
const dots = (centers: Point[], radius: number) => centers.map((center) => disc(center, radius)).join('');

/** A short-haired bust, 32 wide and 38 high, by the middle of its base. */
const man = (x: number, y: number) =>
  `${disc([x, y - 27], 9.5)}M${x - 9.4} ${y - 28}q8 0 12-5q2.5 4 6.8 4.5` +
  `M${x - 16} ${y}c0-9 6-14 16-14s16 5 16 14Z`;

/**
 * The entries are joined without a separator into one path, so each has to start with its own
 * absolute move. The same holds for the lists below.
 */
const SELF = [
  disc([47.5, 67], 13.5),
  'M34.2 65.5q11.5 0 17.3-7.2q3.4 5.4 9.3 6.3',
  'M25 105c0-12.5 9-20 22.5-20S70 92.5 70 105Z',
  'M69 32h25a5 5 0 0 1 5 5v18a5 5 0 0 1-5 5H78l-9 8v-8a5 5 0 0 1-5-5V37a5 5 0 0 1 5-5Z',
  'M71 38.5h8M71 43.5h21M71 48.5h21M71 53.5h15',
];

/**
 * The two speech bubbles mirror each other around x 65: 33 and 97 add up to 130, as do 35 and 95
 * for their text lines. The second one's lines therefore start at the right.
 */
const PEERS = [
  man(44.5, 104),
  'M77.5 77.5q6.5-.5 10-5.5q2 4 6 5.5v1a8 8 0 0 1-16 0Z',
  'M75.5 92q-3-3-2.2-13a12.2 12.2 0 0 1 24.4 0q.8 10-2.2 13',
  'M69.5 104c0-9 6-14 16-14s16 5 16 14Z',
  'M33 31h19a4 4 0 0 1 4 4v18a4 4 0 0 1-4 4h-3l-4.5 6l-4.5-6h-7a4 4 0 0 1-4-4V35a4 4 0 0 1 4-4Z',
  'M35 36.8h6M35 41.6h15M35 46.4h15M35 51.2h10',
  'M97 31H78a4 4 0 0 0-4 4v18a4 4 0 0 0 4 4h3l4.5 6l4.5-6h7a4 4 0 0 0 4-4V35a4 4 0 0 0-4-4Z',
  'M95 36.8h-6M95 41.6H80M95 46.4H80M95 51.2H85',
];

/**
 * The window's outline is left open at the lower left, between x 30 and 70, to make room for the
 * bust, which spans 33 to 65.
 */
const REPORTEE = [
  'M30 96V43a5 5 0 0 1 5-5h66a5 5 0 0 1 5 5v53a5 5 0 0 1-5 5H70M30 49h76M66 43.5h33M37 57h17',
  man(49, 107),
  'M78 55h18a4 4 0 0 1 4 4v18a4 4 0 0 1-4 4H85l-7 6v-6a4 4 0 0 1-4-4V59a4 4 0 0 1 4-4Z',
  'M80 60.8h6M80 65.6h14M80 70.4h14M80 75.2h9',
];

const MANAGER = [
  roundedBox(22, 77, 10, 24, 2),
  'M32 81c6-4 12-5 18-3c5 2 9 2 16 2c6 0 6 8 0 8H54',
  'M70.5 85.5l20-7c6-2 9 5 3.5 7.5L69 98.5c-5 2.5-9 2.5-14 1.5l-23-3.5',
  disc([77.5, 45], 13.5),
  star([77.5, 45.4], 7),
  'M67.5 54.5L61 66l6.5-.5l3 5.5l7-12l7 12l3-5.5l6.5.5l-6.5-11.5',
];

/**
 * The ticked box is open at its upper right corner, where the tick passes through. Of the two
 * round faces the upper smiles and the lower frowns; their eyes are filled dots, passed separately
 * as solids.
 */
const SURVEY = [
  roundedBox(34, 36, 66, 68, 5),
  'M34 49h66',
  dots(
    [
      [53, 64.5],
      [53, 88],
    ],
    8.5,
  ),
  'M49.5 67.2q3.5 3.4 7 0M49.8 92.2q3.2-3 6.4 0',
  'M81 57.5h-6a3 3 0 0 0-3 3v9a3 3 0 0 0 3 3h9a3 3 0 0 0 3-3V66M76.5 64l3.5 3.5L90 56.5',
  roundedBox(72, 80.5, 15, 15, 3),
];

const MODULE_SURVEY = [
  roundedBox(28, 39, 79, 63, 5),
  'M28 51h79',
  'M55.5 66q-8-5.5-19-3.5v24q11-2 19 3.5q8-5.5 19-3.5v-24q-11-2-19 3.5v24',
  'M42 70q4.5 0 8 1.5M42 77q4.5 0 8 1.5M69 70q-4.5 0-8 1.5M69 77q-4.5 0-8 1.5',
  'M92 60h-6a3 3 0 0 0-3 3v8a3 3 0 0 0 3 3h8a3 3 0 0 0 3-3v-2M87.5 66l3 3l9-10',
  roundedBox(83, 80, 14, 14, 3),
];

/**
 * The two seated figures mirror each other around x 65.5, so matching x values add up to 131, such
 * as 38 and 93 for the heads.
 */
const TRAINING = [
  'M55 30h21a4 4 0 0 1 4 4v11a4 4 0 0 1-4 4H64l-7 6v-6h-2a4 4 0 0 1-4-4V34a4 4 0 0 1 4-4ZM58 36.5h15M58 42.5h9',
  dots(
    [
      [38, 59],
      [93, 59],
    ],
    7.5,
  ),
  'M33 71.5q-2 2-2 6V89q0 6 6 6h12v10M33 71.5q5-3 9 2l5 7h9',
  'M98 71.5q2 2 2 6V89q0 6-6 6H82v10M98 71.5q-5-3-9 2l-5 7h-9',
  'M25.5 80v15q0 5.5 5.5 5.5h11M105.5 80v15q0 5.5-5.5 5.5H89M34 100.5v4.5M97 100.5v4.5',
  'M46 86h39M65.5 86v19M59.5 105h12',
];

/**
 * The sheet's outline stops at 66, 103 and at 89, 69, leaving its lower right corner free for the
 * circle.
 */
const ASSESSMENT = [
  'M66 103H42a4 4 0 0 1-4-4V37a4 4 0 0 1 4-4H75l14 14V69M75 33V43a4 4 0 0 0 4 4H89',
  'M54 56H79M54 66H76M54 76H64M54 86H61',
  disc([85, 90], 15),
];

const BOOK = 'M28 24H67a6 6 0 0 1 6 6V73a6 6 0 0 1-6 6H28ZM37 24V85M47 37H64M52 44H64M37 71H73';

const STAMPED_SHEET = [
  'M46 77H28a5 5 0 0 1-5-5V26a5 5 0 0 1 5-5H62a5 5 0 0 1 5 5V41',
  disc([38.5, 36], 8),
  'M35 36.2l2.6 2.6l4.6-5.2M31.5 53H52M31.5 62H45',
  'M63 69l1-8.7a7 7 0 1 1 6 0l1 8.7M54 77v-4a4 4 0 0 1 4-4H76a4 4 0 0 1 4 4v4ZM57 82.5H77',
];

/**
 * The canvas is the blob's own size, so the lines need no transform, and the picture shows at half
 * of it. The colour comes from the caller's fill each time the shapes are drawn.
 */
const tinted = (lines: string[], solids?: string): Drawing => ({
  canvas: [135, 140],
  size: [68, 70],
  shapes: ({ fill }) => <OnBlob color={fill} lines={lines} solids={solids} />,
});

/**
 * Squeezes the same 135 by 140 drawing space into a small canvas. For 69 by 70 the factors are
 * about .511 and .5, and the lines shrink as well, from 2.7 to about 1.4.
 */
const white = (canvas: Drawing['canvas'], lines: string[], solids?: string): Drawing => ({
  canvas,
  size: 'fixed',
  shapes: () => (
    <G transform={`scale(${canvas[0] / 135} ${canvas[1] / 140})`}>
      <OnBlob color="#fff" lines={lines} solids={solids} />
    </G>
  ),
});

/**
 * Scales just the blob, to about 100 by 103; the line path is written for that smaller space
 * already and keeps its full width of 2.2. Both are then moved by 24 and 17 within the canvas. It
 * takes one path string, so a list has to be joined first.
 */
const approval = (d: string): Drawing => ({
  canvas: [150, 150],
  size: [100, 103],
  takesStyle: true,
  shapes: () => (
    <G transform="translate(24 17)">
      <Path d={BLOB} fill={LAVENDER} transform="scale(.74 .736)" />
      <Path d={d} stroke="#fff" strokeWidth={2.2} />
    </G>
  ),
});

/**
 * The five tinted drawings follow the caller's fill; the rest choose their own colours and ignore
 * it.
 */
export const cardPictures = {
  selfFeedback: tinted(SELF),
  peerFeedback: tinted(PEERS),
  reporteeFeedback: tinted(
    REPORTEE,
    dots(
      [
        [37, 43.5],
        [42.5, 43.5],
        [48, 43.5],
        [60, 57],
      ],
      1.6,
    ),
  ),
  managerFeedback: tinted(MANAGER),
  standaloneSurvey: tinted(
    SURVEY,
    dots(
      [
        [42, 42.5],
        [49, 42.5],
        [56, 42.5],
      ],
      2,
    ) +
      dots(
        [
          [50, 62.3],
          [56, 62.3],
          [50, 85.8],
          [56, 85.8],
        ],
        1.4,
      ),
  ),
  moduleSurvey: white(
    [69, 70],
    MODULE_SURVEY,
    dots(
      [
        [36, 45],
        [43, 45],
        [50, 45],
      ],
      2,
    ),
  ),
  ojtWithBg: white([69, 71], TRAINING),
  learnerApprovalRequestsIcon: approval(BOOK),
  approvalApproverIcon: approval(STAMPED_SHEET.join('')),

  assessmentFeedback: {
    canvas: [100, 100],
    size: [90, 90],
    takesStyle: true,
    // The picture lies high in its canvas; the margin brings it to the middle of its band.
    style: { marginTop: 20, marginHorizontal: 9 },
    // The blob lands between x 10 and 84 and above y 77 of the 100 unit canvas. The four small
    // dots take their y values from the text lines in ASSESSMENT, so both must change together.
    shapes: () => (
      <G transform="translate(10 0) scale(.55)">
        <OnBlob
          color="#fff"
          lines={ASSESSMENT}
          solids={[56, 66, 76, 86].map((y) => disc([47, y], 2.1)).join('') + star([85, 90.5], 9.5)}
          // White needs more weight on this card's pale band.
          lineWidth={3.4}
        />
      </G>
    ),
  },
} satisfies Family;

interface OnBlobProps {
  color: string;
  lines: string[];
  /**
   * Path data to be filled rather than stroked, such as eyes and bullets. When it is left out, no
   * third path is drawn.
   */
  solids?: string;
  /**
   * Measured before any scaling around it: 3.4 inside a scale of .55 shows as about 1.9.
   */
  lineWidth?: number;
}

/**
 * Draws the blob at a fifth of the colour's strength, then the lines and the solids at full
 * strength, so one colour gives both the ground and the drawing.
 */
function OnBlob({ color, lines, solids, lineWidth = 2.7 }: OnBlobProps) {
  return (
    <>
      <Path d={BLOB} fill={color} fillOpacity={0.2} />
      <Path d={lines.join('')} stroke={color} strokeWidth={lineWidth} />
      {solids && <Path d={solids} fill={color} />}
    </>
  );
}
