/*
 * Draws four small isometric scenes, which `tile` puts on equal canvases. Flat things such as a
 * board, a form or a dial are drawn in plain units and laid on a slanting plane by `upright`,
 * which squeezes x to 0.866 and lifts y by half of x. Solid sides, shadows and the presenter stay
 * outside that transform, in the tile's own units, so their corners must be worked out to match
 * it.
 */
import { Circle, ClipPath, G, Path, Rect } from 'react-native-svg';

import type { Drawing, DrawingInputs, Family } from '@/illustrations/Drawing';
import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { bust } from '@/illustrations/figure/poses';
import { anglesAround, disc, ray } from '@/illustrations/outlines';

/** Lays flat shapes on an upright plane that rises to the right, with their origin at `x`, `y`. */
const upright = (x: number, y: number) => `matrix(.866 -.5 0 1 ${x} ${y})`;

/**
 * Painted before the things that cast it, so that they cover its near part. The pencil's comes
 * after the form, because it falls on the paper.
 */
const Shadow = ({ d }: { d: string }) => <Path d={d} fill="#000" opacity={0.12} />;

/** From the back to the front. `top` is the middle of a bar's top face. */
const BARS = [
  { x: 43.5, top: 18.6, height: 8.4, faces: ['#3EA7E0', '#0074C7', '#008BD6'] },
  { x: 35.5, top: 10.6, height: 21, faces: ['#F15582', '#D8255F', '#EF3168'] },
  { x: 27.5, top: 21.6, height: 14.6, faces: ['#87C2DA', '#4B96B9', '#68A7C4'] },
  { x: 19.5, top: 21.6, height: 19.2, faces: ['#A2EB00', '#68C000', '#7CD400'] },
];

/**
 * `faces` holds the colours of the top, the left and the right side, in that order. The bars are 9
 * wide but 8 apart, so each later one overlaps the one before it by 1, and BARS has to keep its
 * order.
 */
function BarChart() {
  // `top` plus `height` gives the foot of a bar's outer edges: 27, 31.6, 36.2 and 40.8, down 4.6
  // for each 8 to the left, along the slope of the yellow base. To make a bar taller, take as much
  // from `top` as `height` gains. The right side is painted across the full width and the left
  // side then covers half of it.
  return (
    <>
      <Shadow d="M10 44L3 40l9-5.2l-5-2.9L15.5 27l4 2.3L24 27h23Z" />
      <Path d="M10 42.5l6.5 3.8L54 24.6l-6.5-3.8Z" fill="#FFD100" />
      <Path d="M16.5 46.3L54 24.6v2.4L16.5 48.7Z" fill="#FFB100" />
      <Path d="M10 42.5l6.5 3.8v2.4L10 44.9Z" fill="#F39600" />
      {BARS.map(({ x, top, height, faces }) => (
        <G key={x} transform={`translate(${x} ${top})`}>
          <Path d={`M-4.5 0h9v${height}l-4.5 2.6l-4.5-2.6Z`} fill={faces[2]} />
          <Path d={`M-4.5 0H0v${height + 2.6}l-4.5-2.6Z`} fill={faces[1]} />
          <Path d="M-4.5 0L0-2.6L4.5 0L0 2.6Z" fill={faces[0]} />
        </G>
      ))}
    </>
  );
}

const PRESENTER: Person = {
  build: 'medium',
  skin: ['#FFD0AB', '#F4B68E'],
  hair: { style: 'short', color: '#2C2C31' },
  top: { style: 'jacket', color: ['#222227', '#111116'], under: ['#fff', '#F4F4F4'], tie: '#005E9F' },
};

/**
 * The elbows lie at the clip's lowest level, y 46, and the wrists below it, so just the upper arms
 * show.
 */
const PRESENTING: Pose = {
  ...bust([39.5, 22], 12, -0.3),
  tilt: -3,
  arms: [
    { elbow: [33, 46], wrist: [33, 58] },
    { elbow: [45.7, 46], wrist: [45.7, 58] },
  ],
};

/**
 * Needs the drawing's inputs for its clip path, unlike the other three pictures.
 */
function Presenter({ id, url }: DrawingInputs) {
  // The grey slab shows as the board's edge. Its front runs from (12, 20) to (38, 5), and so does
  // the plane: 30 across gives 12 + 26 and 20 - 15. The red quarter of the pie has its middle 1.5
  // right and 1.5 up from the green part's, which pulls the slice out.
  return (
    <>
      <Shadow d="M12 52l-5-2.9L23 40Z" />
      <Path d="M10.5 19.1L36.5 4l1.5.9v32L12 52l-1.5-.9Z" fill="#D8D8D8" />
      <G transform={upright(12, 20)}>
        <Rect x={0.3} y={0.3} width={29.3} height={31.2} fill="#F6F6F6" />
        <Path d="M15.5 15V7a8 8 0 1 0 8 8Z" fill="#20AE00" />
        <Path d="M17 13.5v-8a8 8 0 0 1 8 8Z" fill="#F51D00" />
        <Path d="M2.5 11.5h2.5M2.5 16h2.5" stroke="#4593E0" strokeWidth={2.2} />
      </G>
      <ClipPath id={id('chest')}>
        <Path d="M28 8h20.3v34Q45 46 39 46t-11-5Z" />
      </ClipPath>
      <G clipPath={url('chest')}>
        <Figure person={PRESENTER} pose={PRESENTING} parts={['leftArm', 'torso', 'rightArm', 'head']} />
      </G>
    </>
  );
}

/**
 * The pencil is drawn upright with its tip at (0, 0), then turned by 36 degrees. It turns around
 * the tip, which therefore stays at (36.5, 31), where its shadow begins.
 */
function FormWithPencil() {
  return (
    <>
      <Shadow d="M14.5 49L1 41.2L24 28l14 7.5Z" />
      <Path d="M14 23.6L39.5 8.9l1.5.8v24.6L15.5 49l-1.5-.8Z" fill="#B3DCF9" />
      <G transform={upright(15.5, 24.4)}>
        <Rect width={29.4} height={5} fill="#249BEC" />
        <Path d={[3, 6, 9].map((x) => disc([x, 2.5], 0.9)).join('') + 'M1.2 5h27v18.4h-27Z'} fill="#fff" />
        <Rect x={3} y={7} width={6} height={14.5} rx={0.8} fill="#FECA09" />
        <Rect x={11} y={7} width={15.4} height={4.2} rx={0.8} fill="#00D4E2" />
        <Path d="M11.5 13.5H26M11.5 16H26M11.5 18.5h12M11.5 21h8" stroke="#2F2F2F" strokeWidth={0.9} />
      </G>
      <Shadow d="M36.5 31l4.5-2v4Z" />
      <G transform="translate(36.5 31) rotate(36)">
        <Path d="M0 0l-3-7h6Z" fill="#FFD373" />
        <Path d="M0 0l-3-7h3Z" fill="#FFDE96" />
        <Path d="M-3-7v-15h6v15q-1.5 1.2-3 0q-1.5 1.2-3 0Z" fill="#FEB131" />
        <Path d="M1.2-22H3v15q-.9.7-1.8.6Z" fill="#EB9A17" />
        <Path d="M-3-24v-3.5h6v3.5Z" fill="#F07AD1" />
        <Path d="M-3-27.5a3 1.4 0 0 1 6 0a3 1.4 0 0 1-6 0Z" fill="#F5A2DF" />
        <Path d="M-3-24.2q3 1.6 6 0v2.4q-3 1.6-6 0Z" fill="#EDEDED" />
        <Path d="M0 .3l-1.2-3h2.4Z" fill="#2C2C2C" />
      </G>
    </>
  );
}

/**
 * Twelve marks, 30 degrees apart. At 90 the remainder is 0 and the mark starts at 10, so it is 2.3
 * long; at 30 it starts at 11 and is 1.3 long.
 */
const TICKS = anglesAround(12).map((angle) => ray([0, 0], angle % 90 ? 11 : 10, 12.3, angle));

/**
 * The dial is made of true circles around (0, 0), which the plane turns into slanted ellipses. The
 * button on top stays outside the group to remain level.
 */
function Stopwatch() {
  // The orange band is the case's depth: half the rim, moved 4.5 left and up. It joins the front
  // at (11.7, -11.7) and (-11.7, 11.7), both on the circle of radius 16.5 that then covers its
  // straight side.
  return (
    <>
      <Shadow d="M26 48C14 46 6 41 6 36.5C6 31 14 27 23 27l18 10Z" />
      <G transform={upright(33.7, 32.3)}>
        <Path d="M11.7-11.7l-4.5-4.5A16.5 16.5 0 0 0-16.2 7.2l4.5 4.5Z" fill="#FF9200" />
        <Circle r={16.5} fill="#FFC578" />
        <Circle r={13.8} fill="#FEFEFE" />
        <Path d="M0 0v-13.8A13.8 13.8 0 0 1 13.8 0Z" fill="#87FF3D" />
        <Path d={TICKS.join('')} stroke="#363636" strokeWidth={0.9} />
        <Path d="M0-8.3V0h7" stroke="#5E5E5E" strokeWidth={1.5} />
        <Circle r={1.7} fill="#363636" />
      </G>
      <Path d="M31 10h4v3.6q-2 1.8-4 0ZM28.3 8h9.4v2a4.7 2.3 0 0 1-9.4 0Z" fill="#CF0000" />
      <Path d="M28.3 8a4.7 2.3 0 0 1 9.4 0a4.7 2.3 0 0 1-9.4 0Z" fill="#FF1C1C" />
    </>
  );
}

const tile = (shapes: Drawing['shapes']): Drawing => ({ canvas: [56, 56], size: 'fixed', shapes });

/** The isometric pictures on a skill's score card. */
export const scorePictures = {
  agilityScore: tile(() => <BarChart />),
  assesmentScore: tile((inputs) => <Presenter {...inputs} />),
  completedEnrolled: tile(() => <FormWithPencil />),
  targetHours: tile(() => <Stopwatch />),
} satisfies Family;
