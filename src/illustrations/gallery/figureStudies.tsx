import { G } from 'react-native-svg';

import type { Family } from '@/illustrations/Drawing';
import { cast } from '@/illustrations/figure/cast';
import type { Expression } from '@/illustrations/figure/faces';
import { Figure } from '@/illustrations/figure/Figure';
import type { HairStyle } from '@/illustrations/figure/hairStyles';
import type { Gesture } from '@/illustrations/figure/hands';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { bust, standing } from '@/illustrations/figure/poses';

const { analyst, director, trainer, mentor, trainee, engineer } = cast;

/** Each in a cell 110 wide, on a floor at 160. */
const STANDING: [Person, Pose][] = [
  [
    analyst,
    {
      ...standing([55, 160], 23, 0.2),
      face: 'grin',
      tilt: -5,
      arms: [undefined, { wrist: [90, 38], hand: 'open' }],
    },
  ],
  [director, standing([55, 160], 24)],
  [
    trainer,
    {
      ...standing([50, 160], 23, 0.25),
      look: 0.6,
      face: 'grin',
      arms: [
        { elbow: [22, 66], wrist: [34, 79], hand: 'flat' },
        { wrist: [90, 62], hand: 'offer' },
      ],
    },
  ],
  [mentor, { ...standing([60, 160], 23, -0.5), arms: [{ wrist: [22, 52], hand: 'point' }] }],
  [
    trainee,
    {
      ...standing([55, 160], 24),
      face: 'puzzled',
      tilt: 6,
      arms: [
        { elbow: [22, 33], wrist: [36, 15], hand: 'relaxed', bend: 45 },
        { elbow: [86, 64], wrist: [72, 78], hand: 'fist' },
      ],
    },
  ],
  [
    engineer,
    {
      ...standing([55, 160], 22, -0.3),
      arms: [{ elbow: [39, 77], wrist: [22, 66], hand: 'thumbUp', bend: -25 }],
    },
  ],
];

const MOVING: [Person, Pose][] = [
  [
    director,
    {
      head: 23,
      neck: [57, 46],
      hips: [53, 90],
      turn: 0.9,
      arms: [
        { elbow: [40, 73], wrist: [35, 94] },
        { elbow: [68, 75], wrist: [85, 87] },
      ],
      legs: [
        { ankle: [79, 151], tiptoe: -15 },
        { ankle: [24, 147], tiptoe: 30 },
      ],
    },
  ],
  [
    trainee,
    {
      head: 22,
      neck: [55, 52],
      hips: [52, 94],
      turn: 0.3,
      face: 'laugh',
      tilt: -10,
      arms: [
        { wrist: [20, 26], hand: 'fist' },
        { wrist: [88, 25], hand: 'fist' },
      ],
      legs: [
        { knee: [42, 125], ankle: [13, 135], toes: 1, tiptoe: 85 },
        { knee: [86, 106], ankle: [72, 135], toes: 1, tiptoe: 45 },
      ],
    },
  ],
  [
    trainer,
    {
      head: 23,
      neck: [38, 72],
      hips: [36, 116],
      turn: 0.8,
      face: 'absorbed',
      arms: [{ wrist: [66, 104] }, { wrist: [76, 100] }],
      legs: [
        { knee: [69, 120], ankle: [66, 154] },
        { knee: [75, 118], ankle: [82, 153] },
      ],
    },
  ],
  [
    analyst,
    {
      head: 24,
      neck: [55, 96],
      hips: [55, 141],
      look: -0.3,
      arms: [
        { elbow: [36, 124], wrist: [22, 138] },
        { elbow: [74, 124], wrist: [88, 138] },
      ],
      legs: [
        { knee: [21, 142], ankle: [68, 151], toes: 0.8 },
        { knee: [89, 142], ankle: [42, 151], toes: -0.8 },
      ],
    },
  ],
  [
    mentor,
    {
      head: 23,
      neck: [52, 78],
      hips: [30, 116],
      turn: 0.9,
      bow: -0.18,
      face: 'weary',
      arms: [{ wrist: [54, 128] }, { wrist: [72, 110] }],
      legs: [
        { knee: [63, 120], ankle: [58, 154] },
        { knee: [69, 118], ankle: [76, 154] },
      ],
    },
  ],
  [
    {
      ...trainee,
      outline: '#0A0C48',
      ink: '#0A0C48',
      skin: ['#fff', '#fff'],
      hair: { style: 'short', color: '#4460F1' },
      top: { style: 'shirt', color: ['#E3F8FE', '#E3F8FE'], tie: '#4460F1' },
    },
    standing([55, 160], 24, 0.4),
  ],
];

const HEADS: [Person, HairStyle, Expression][] = [
  [trainee, 'short', 'smile'],
  [trainee, 'quiff', 'grin'],
  [director, 'crop', 'grin'],
  [trainer, 'curly', 'laugh'],
  [mentor, 'receding', 'calm'],
  [analyst, 'bob', 'surprised'],
  [trainer, 'long', 'absorbed'],
  [mentor, 'bun', 'unsure'],
  [analyst, 'ponytail', 'puzzled'],
  [engineer, 'headscarf', 'sad'],
  [analyst, 'cap', 'weary'],
];

const GESTURES: Gesture[] = ['relaxed', 'open', 'flat', 'offer', 'fist', 'point', 'thumbUp', 'pinch'];

const row = (figures: [Person, Pose][]) =>
  figures.map(([person, pose], index) => (
    <G key={index} transform={`translate(${index * 110})`}>
      <Figure person={person} pose={pose} />
    </G>
  ));

/** What the figure kit can do, and poses to start from. */
export const figureStudies = {
  standing: { canvas: [660, 164], size: 'fitted', shapes: () => row(STANDING) },
  moving: { canvas: [660, 164], size: 'fitted', shapes: () => row(MOVING) },
  heads: {
    canvas: [660, 195],
    size: 'fitted',
    shapes: () =>
      [0, 0.5, -1].flatMap((look, line) =>
        HEADS.map(([person, style, face], index) => (
          <Figure
            key={`${look} ${style}`}
            person={{ ...person, hair: { ...person.hair, style } }}
            pose={{ ...bust([30 + index * 60, 30 + line * 62], 34), look, face }}
            parts={['backHair', 'head']}
          />
        )),
      ),
  },
  hands: {
    canvas: [660, 70],
    size: 'fitted',
    shapes: () =>
      GESTURES.map((hand, index) => (
        <Figure
          key={hand}
          person={trainee}
          pose={{
            ...bust([0, 0], 80),
            arms: [undefined, { elbow: [-10, 42], wrist: [10 + index * 82, 42], hand }],
          }}
          parts={['rightHand']}
        />
      )),
  },
} satisfies Family;
