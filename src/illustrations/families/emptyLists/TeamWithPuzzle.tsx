/*
 * Turns a list of carriers into a group picture. Each entry holds a person, a pose and a puzzle
 * piece, and PieceCarrier paints them in layers, so that the hands end up over the piece. The
 * list's order is also the stacking order: the two men at the sides come first, and the two women
 * between them are painted later. A backdrop and a floor shadow go beneath them all.
 */
import { Ellipse, Path } from 'react-native-svg';

import { Figure, type FigurePart } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { standing } from '@/illustrations/figure/poses';
import type { Point } from '@/illustrations/outlines';

const NAVY = '#212B53';
/**
 * Places the shadow and the two poses made by standing. The men's ankles are written out by hand,
 * at 216 and 217.4, and don't follow a change here.
 */
const FLOOR = 224;
/**
 * Without the const assertion the type would widen to a list of strings of any length; with it,
 * the pair stays a tuple of two.
 */
const skin = ['#F8B68F', '#F4A086'] as const;

/**
 * Also the base of the second man, who replaces the build and the hair and adds a beard.
 */
const MAN: Person = {
  build: 'medium',
  skin,
  hair: { style: 'quiff', color: NAVY },
  top: { style: 'shirt', color: ['#B4EBEB', '#8FD3DC'] },
  bottom: { style: 'trousers', color: NAVY },
  shoes: { style: 'flat', color: NAVY },
};

/**
 * A square from -22 to 22 around the origin, with knobs at the top and right and sockets at the
 * bottom and left. Being centred, it can be tilted in place and then moved by its middle.
 */
const PIECE =
  'M-22-22H-5c2-3-3-4-3-8c0-8 16-8 16 0c0 4-5 5-3 8H22V-5c3 2 4-3 8-3c8 0 8 16 0 16c-4 0-5-5-8-3V22H5c-2-3 3-4 3-8c0-8-16-8-16 0c0 4 5 5 3 8H-22V5c3-2 4 3 8 3c8 0 8-16 0-16c-4 0-5 5-8 3Z';

/**
 * Leaves out the head and the hands, which PieceCarrier paints in passes of their own.
 */
const BODY: FigurePart[] = ['backHair', 'leftLeg', 'rightLeg', 'seat', 'torso', 'leftArm', 'rightArm'];

interface Carrier {
  person: Person;
  pose: Pose;
  /**
   * The point is where the middle of the piece goes, and the tilt is in degrees. The colour
   * doubles as the React key in the list, so no two carriers may share one.
   */
  piece: { at: Point; tilt: number; color: string };
}

/**
 * The second man nearly mirrors the first around x 175: necks at 36 and 314 add up to 350.
 * Mirroring also flips the signs of turn and bend and swaps the two entries of arms and of legs,
 * because the entry with the smaller x stands first.
 */
const CARRIERS: Carrier[] = [
  {
    person: MAN,
    pose: {
      head: 24.5,
      neck: [36, 100],
      hips: [36, 147],
      turn: 0.5,
      face: 'grin',
      arms: [
        { elbow: [22, 131], wrist: [40, 146], hand: 'flat', bend: -30 },
        { elbow: [64, 112], wrist: [84, 108], hand: 'relaxed', bend: 60 },
      ],
      legs: [{ ankle: [18, 216], tiptoe: 10 }, { ankle: [54, 217.4] }],
    },
    piece: { at: [70, 134], tilt: -8, color: '#1B5CFE' },
  },
  {
    person: { ...MAN, build: 'broad', hair: { style: 'short', color: NAVY }, beard: NAVY },
    pose: {
      head: 24.5,
      neck: [314, 99],
      hips: [314, 147],
      turn: -0.5,
      arms: [
        { elbow: [286, 112], wrist: [266, 108], hand: 'relaxed', bend: -60 },
        { elbow: [330, 131], wrist: [312, 146], hand: 'flat', bend: 30 },
      ],
      legs: [{ ankle: [297, 217.4] }, { ankle: [331, 216], tiptoe: 10 }],
    },
    piece: { at: [281, 134], tilt: -84, color: '#16C8C8' },
  },
  {
    person: {
      build: 'slim',
      skin,
      hair: { style: 'ponytail', color: NAVY },
      top: { style: 'sweater', color: ['#01898C', '#00666A'] },
      bottom: { style: 'cropped', color: '#0F8C8C' },
      shoes: { style: 'flat', color: '#043C5E' },
    },
    pose: {
      ...standing([213, FLOOR], 23.5, -0.2),
      look: -0.6,
      tilt: -5,
      face: 'grin',
      arms: [
        { elbow: [187, 131], wrist: [180, 152], hand: 'relaxed', bend: -70 },
        { elbow: [238, 130], wrist: [238, 152], hand: 'relaxed', bend: 60 },
      ],
    },
    piece: { at: [209, 148], tilt: 6, color: '#FEB33E' },
  },
  {
    person: {
      build: 'curvy',
      skin,
      hair: { style: 'long', color: NAVY },
      top: { style: 'tee', color: ['#0F8C8C', '#00666A'] },
      bottom: { style: 'skirt', color: ['#0F8C8C', '#00666A'] },
      shoes: { style: 'heel', color: '#00666A' },
    },
    pose: {
      ...standing([136, FLOOR], 23.5, 0.2),
      look: 0.6,
      tilt: 5,
      face: 'laugh',
      arms: [
        { elbow: [112, 130], wrist: [112, 152], hand: 'relaxed', bend: -60 },
        { elbow: [160, 128], wrist: [164, 146], hand: 'relaxed', bend: 70 },
      ],
    },
    piece: { at: [138, 146], tilt: -96, color: '#FC5343' },
  },
];

/** Four colleagues each bring a piece of a puzzle. */
export function TeamWithPuzzle() {
  return (
    <>
      <Path
        d="M20 150C8 90 50 34 116 24c40-6 62-26 108-20c70 9 112 66 108 134c-4 74-58 128-136 131c-44 2-62-14-96-22c-44-11-72-52-80-97Z"
        fill="#F4F5F5"
      />
      <Ellipse cx={174} cy={FLOOR} rx={170} ry={5} fill="#E4E7E9" />
      {CARRIERS.map((carrier) => (
        <PieceCarrier key={carrier.piece.color} {...carrier} />
      ))}
    </>
  );
}

/**
 * The piece has to come after the body and before the hands, or the fingers would vanish behind
 * it. Its stroke has the colour of its fill and adds 1 unit all round, so the 44 wide square shows
 * 46 wide.
 */
function PieceCarrier({ person, pose, piece }: Carrier) {
  return (
    <>
      {/* At this size only the faces need their detail. */}
      <Figure person={person} pose={pose} parts={BODY} isPlain />
      <Figure person={person} pose={pose} parts={['head']} />
      <Path
        d={PIECE}
        transform={`translate(${piece.at.join(' ')}) rotate(${piece.tilt})`}
        fill={piece.color}
        stroke={piece.color}
        strokeWidth={2}
      />
      <Figure person={person} pose={pose} parts={['leftHand', 'rightHand']} isPlain />
    </>
  );
}
