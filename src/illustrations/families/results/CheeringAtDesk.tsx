/*
 * Draws a figure with raised arms on an office chair behind a desk. The caller picks the desk's
 * colours and may soften the shadow on the floor; all else is fixed. The scene is layered from
 * back to front, with the desk last, so its top crosses in front of her body while her arms rise
 * clear above it.
 */
import { Ellipse, Path, Rect } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { disc } from '@/illustrations/outlines';

import type { DeskColors } from './DeskColors';

const PLUM_SHADE = '#5b1f48';
const IRON = '#292423';
const STEEL = '#93b5ba';
const TEAL = '#40a6ab';

const WOMAN: Person = {
  build: 'curvy',
  skin: ['#f59898', '#e97777'],
  hair: { style: 'long', color: '#3b2d29' },
  ink: '#4a2411',
  top: { style: 'jacket', color: ['#384761', '#27354d'], under: '#8bb4d9' },
  bottom: { style: 'cropped', color: ['#27354d', '#161e2b'] },
  shoes: { style: 'heel', color: '#27354d' },
};

/**
 * The knees, at y 111 and 103, stay below the desk top, which ends at 82.5, and lie well left of
 * the hips, so she sits with her legs under it. Raising the hips or knees has to respect that
 * edge.
 */
const CHEERING: Pose = {
  head: 25,
  neck: [136, 48],
  hips: [129, 96],
  turn: -0.25,
  look: -0.35,
  tilt: -2,
  face: 'laugh',
  arms: [
    { elbow: [110, 39], wrist: [102, 16], hand: 'open' },
    { elbow: [166, 41], wrist: [176, 17], hand: 'open' },
  ],
  legs: [
    { knee: [91, 111], ankle: [94, 156.5], toes: -1 },
    { knee: [95, 103], ankle: [72, 145], toes: -1, tiptoe: 8 },
  ],
};

/** A woman at her desk throws up her arms. */
export function CheeringAtDesk({ desk, shadowOpacity }: { desk: DeskColors; shadowOpacity?: number }) {
  // One rear leg of the desk is painted here, ahead of the chair, because chair and figure stand
  // in front of it; inside `Desk` it would cover them. Without `shadowOpacity` the shadow is fully
  // opaque.
  return (
    <>
      <Ellipse cx={89.5} cy={164.3} rx={89.5} ry={4.2} fill="#a9b8d1" fillOpacity={shadowOpacity} />
      <Path d="M134 81h3.6l5.6 81H141Z" fill={PLUM_SHADE} />
      <Chair />
      <Figure person={WOMAN} pose={CHEERING} />
      <Desk {...desk} />
    </>
  );
}

/**
 * The seat is painted twice: a darker shape first, then a lighter one set a little to the left,
 * which leaves a dark rim as its thickness. Column and wheels are centred on x 128, close to the
 * hips at 129, so chair and pose have to move together.
 */
function Chair() {
  return (
    <>
      <Path d="M128 112v24" stroke={STEEL} strokeWidth={3.4} />
      <Path d="M128 132v16" stroke={IRON} strokeWidth={5.6} />
      <Path d="M106 156q3-6 22-8q19 2 22 8M128 148v9" stroke={IRON} strokeWidth={3.2} />
      <Path d={disc([106, 160], 3.2) + disc([128, 161], 3.2) + disc([150, 160], 3.2)} fill={IRON} />
      <Path d="M106 160h.1M128 161h.1M150 160h.1" stroke={STEEL} strokeWidth={2.2} />
      <Path d="M118 112h20l-3 5h-14Z" fill={IRON} />
      <Path d="M130 64h21q8 0 7 8l-5 32q-1.5 9-11 9h-34q-5 0-5-4l20-7Z" fill="#d18e30" />
      <Path
        d="M128 64h19q7 0 6 7l-5 31q-1 7.5-9 7.5h-33q-3 0-3-2q0-5.5 7-5.5h10l2-32q.5-6 6-6Z"
        fill="#e0c133"
      />
    </>
  );
}

/**
 * The top is painted after the legs, the plant and the monitor, and hides where they meet it: legs
 * begin at y 81, inside the top's 78.5 to 82.5, and the pot and the monitor's foot end at 78.5.
 * `legs` colours the front pair only; the rear ones keep a fixed shade. The monitor is seen from
 * behind, so its stand crosses the case.
 */
function Desk({ top, legs }: DeskColors) {
  return (
    <>
      <Path d="M54 81h3.6l-7 81h-2.2Z" fill={PLUM_SHADE} />
      <Path d="M20 81h4l-7.4 82h-2.4ZM160 81h4l6 82h-2.4Z" fill={legs} />
      <Path
        d="M15.4 161.5l-.2 2M49.5 160.5l-.2 2M142 160.5l.2 2M168.8 161.5l.2 2"
        stroke={IRON}
        strokeWidth={2.8}
      />

      <Path d="M31 68c-4-5-3-11 0-16c3 5 4 11 0 16ZM30 68c-5-1-8-5-8-10c5 1 8 5 8 10Z" fill="#6fae74" />
      <Path d="M32 68c0-6 3-10 8-11c0 5-3 10-8 11ZM31 68V52c3 5 4 11 0 16Z" fill="#58945f" />
      <Path d="M24.5 67h13l-1.6 10q-.3 1.5-1.8 1.5h-6.2q-1.5 0-1.8-1.5Z" fill={TEAL} />
      <Path
        d="M27.3 69.5l.7 6.5M29.8 69.5l.2 6.5M32.2 69.5l-.2 6.5M34.7 69.5l-.7 6.5"
        stroke="#b3e4e6"
        strokeWidth={0.9}
      />

      <Rect x={80} y={76.3} width={23} height={2.6} rx={1.2} fill="#3e4f6b" />
      <Path
        d="M58 37h38q2.5 0 2.8 2.5l3.2 25q.3 2.5-2.2 2.5h-38q-2.5 0-2.8-2.5l-3.2-25q-.3-2.5 2.2-2.5Z"
        fill="#368b8f"
      />
      <Path
        d="M57 37h36.5q2.5 0 2.8 2.5l3.2 25q.3 2.5-2.2 2.5h-36.5q-2.5 0-2.8-2.5l-3.2-25q-.3-2.5 2.2-2.5Z"
        fill={TEAL}
      />
      <Path d="M74 53h7q1.5 0 1.2 1.5L78 76.3h5v2.2H66q0-2.2 2.5-2.2l4-22q.2-1.3 1.5-1.3Z" fill="#368b8f" />
      <Path d={disc([76.5, 45.5], 2.2)} fill="#b3e4e6" />

      <Rect x={7} y={78.5} width={169} height={4} rx={1.6} fill={top} />
      <Rect x={150} y={75.7} width={22} height={2.8} rx={0.8} fill="#994832" />
    </>
  );
}
