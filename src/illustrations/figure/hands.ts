import { type Layer, type Mapping, mapPath } from './geometry';
import { type Tone, tones } from './tones';

// In hundredths of a head: the wrist is at 0 0, the fingers point right, the thumb is on top.

const PALM = 'M-4 -10C6 -10 10 -16 20 -16L35 -15Q41 0 34 16C20 19 10 11 -4 10Z';
const FIST = 'M-4 -10C6 -10 10 -18 22 -18L38 -17L38 17C20 21 10 11 -4 10Z';

const GESTURES = {
  /** Hanging, or lying on something. */
  relaxed: {
    palm: 'M-4 -10C8 -10 14 -14 24 -13L38 -10L37 14C22 16 10 11 -4 10Z',
    fingers: 'M34 -7Q48 -8 57 -12M34 -1Q50 0 61 -5M34 5Q48 7 59 2M32 10Q44 13 53 9',
    thumb: 'M10 -5Q22 -17 36 -21',
    creases: 'M44 -4Q51 -5 57 -8.5M45 2.5Q52 2 59 -1.5M44 9Q49 9 55 6.5',
  },
  /** Spread: waving, cheering. */
  open: {
    palm: PALM,
    fingers: 'M32 -11L57 -21M34 -3L64 -6M34 4L62 9M30 11L52 22',
    thumb: 'M10 -6Q21 -17 27 -32',
    creases: 'M13 -2Q22 -3 25 -11',
  },
  /** Fingers together: on a hip, a table, the back of the head. */
  flat: {
    palm: PALM,
    fingers: 'M32 -11L58 -11M34 -3L63 -3.5M34 4L61 4M30 12L53 11.5',
    thumb: 'M10 -6Q20 -19 34 -25',
    creases: 'M43 -7L60 -7.3M44 .3L62 .3M42 8L56 7.8',
  },
  /** From the side, palm towards the thumb: offering, shrugging, carrying. */
  offer: {
    palm: 'M-4 -10C8 -10 14 -12 22 -9L40 -4L40 11C24 16 10 12 -4 10Z',
    fingers: 'M32 -2Q46 -4 56 -13M34 3Q52 2 63 -7M32 8Q50 10 63 1',
    thumb: 'M10 -4Q21 -12 29 -24',
    creases: 'M42 0Q51 -2 58 -9M44 5.5Q54 4 63 -2.5',
  },
  /** Also around a handle, which runs across it 34 from the wrist. */
  fist: {
    palm: FIST,
    fingers: 'M32 -13L44 -13M32 -4L46 -4M32 5L45 5M30 13L42 13',
    thumb: 'M10 -7Q20 -20 33 -17',
    creases: 'M37 -8.5L47 -8.5M35 .5L48 .5M35 9L46 9M20 -9Q28 -11 35 -11',
  },
  point: {
    palm: FIST,
    fingers: 'M30 -13L68 -14M32 -4L44 -3M32 5L43 5.5M30 13L40 13',
    thumb: 'M10 -7Q20 -19 31 -15',
    creases: 'M36 -8.5L45 -8M33 1L45 1.3M33 9.3L43 9.5M19 -7Q27 -9 33 -8',
  },
  thumbUp: {
    palm: FIST,
    fingers: 'M32 -13L44 -13M32 -4L46 -4M32 5L45 5M30 13L42 13',
    thumb: 'M12 -6Q24 -20 23 -39',
    creases: 'M33 -8.5L47 -8.5M33 .5L48 .5M33 9L46 9',
  },
  /** Thumb and finger meet 54 from the wrist: a pen, a sheet, a card. */
  pinch: {
    palm: 'M-4 -10C8 -10 12 -13 22 -12L34 -2L38 16C20 19 10 11 -4 10Z',
    fingers: 'M30 4Q50 6 55 -8M32 9Q52 14 59 0M30 13Q46 20 56 11',
    thumb: 'M12 -5Q28 -18 46 -15',
    creases: 'M41 8Q53 7 57 -4M41 14Q51 14 57 7',
  },
};

/** `none` is a hand in a pocket or behind something. */
export type Gesture = keyof typeof GESTURES | 'none';

/** `unit` is a hundredth of a head on the canvas. */
export function handLayers(gesture: Gesture, skin: Tone, place: Mapping, unit: number): Layer[] {
  if (gesture === 'none') return [];
  const { palm, fingers, thumb, creases } = GESTURES[gesture];
  const [color, shade] = tones(skin);
  return [
    { d: mapPath(palm, place), color, isEdge: true },
    { d: mapPath(fingers, place), color, width: 9 * unit, isEdge: true },
    { d: mapPath(thumb, place), color, width: 11 * unit, isEdge: true },
    { d: mapPath(creases, place), color: shade, width: 1.8 * unit },
  ];
}
