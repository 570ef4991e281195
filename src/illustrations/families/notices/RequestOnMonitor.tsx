/*
 * Draws a monitor with leaves growing from behind it. One leaf, its veins and a sprig are defined
 * once, lying along the x axis with the root at the origin. Lists of placings then give the root,
 * angle and scale of the copies. The leaves are painted first, so the monitor and its foot hide
 * the roots.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { frame, mapPath } from '@/illustrations/figure/geometry';
import { arc, type Point } from '@/illustrations/outlines';

const LEAF = 'M0 0C20 -30 70 -26 100 0C70 26 20 30 0 0Z';
const VEINS = 'M0 0L84 0M30 0L48 -13M30 0L48 13M54 0L68 -9M54 0L68 9';
/**
 * The stem is a thin filled rectangle rather than a stroke, so stem and leaves can share one fill.
 * The leaves are 24 long (100 × 0.24), and the last continues the stem from 78 to 102.
 */
const SPRIG = `M0 -1L80 -1L80 1L0 1Z${[
  [22, -42],
  [30, 42],
  [44, -40],
  [52, 40],
  [64, -36],
  [70, 36],
  [78, 0],
]
  .map(([along, angle]) => mapPath(LEAF, frame([along!, 0], angle!, 0.24)))
  .join('')}`;

type Placing = readonly [root: Point, degrees: number, scale: number];

/**
 * Spreads a placing into the arguments of frame, so the tuple's order has to match. With a scale
 * of 0.92 the leaf of 100 becomes 92 long.
 */
const placed = (d: string, placings: Placing[]) =>
  placings.map((placing) => mapPath(d, frame(...placing))).join('');

const PALE_LEAVES: Placing[] = [
  [[52, 128], -122, 0.92],
  [[140, 96], -66, 1],
];
const DEEP_LEAVES: Placing[] = [
  [[66, 92], -108, 0.9],
  [[146, 122], -46, 0.68],
];
const SPRIGS: Placing[] = [
  [[76, 150], -167, 0.7],
  [[120, 150], -13, 0.7],
  [[104, 56], -88, 0.5],
];

/** A request is on its way: a monitor among leaves. */
export function RequestOnMonitor() {
  // The veins use the same placings as the leaves, which keeps them in line. Their points are
  // mapped, so the stroke stays 0.9 at any scale. The green arc shares its centre with the white
  // disc and covers 280 of 360 degrees.
  return (
    <>
      <Rect width={196} height={157.2} fill="#fff" />
      <Path d={placed(LEAF, PALE_LEAVES)} fill="#73F3DC" />
      <Path d={placed(LEAF, DEEP_LEAVES)} fill="#00EABF" />
      <Path d={placed(VEINS, [...PALE_LEAVES, ...DEEP_LEAVES])} stroke="#fff" strokeWidth={0.9} />
      <Path d={placed(SPRIG, SPRIGS)} fill="#00E4AD" />
      <G stroke="#000" strokeWidth={0.25}>
        <Path d="M86 124h24l4 23H82Z" fill="#fff" />
        <Rect x={70} y={146} width={56} height={6} rx={3} fill="#E3E0FE" />
        <Rect x={34} y={42} width={128} height={86} rx={6} fill="#E3E0FE" />
        <Rect x={40} y={48} width={116} height={68} rx={2} fill="#F0FFFE" />
        <Rect x={47} y={55} width={50} height={38} rx={3} fill="#D2D8D6" />
        <Path d="M54 63h24M54 84h4" stroke="#fff" strokeWidth={3.5} />
        <Rect x={58} y={70} width={52} height={39} rx={3} fill="#EDF4F9" />
        <Path
          d="M65 77h24v4H65ZM65 85h38v4H65ZM65 92h38v4H65ZM65 99h28v4H65Z"
          fill="#fff"
          strokeWidth={0.15}
        />
        <Circle cx={133} cy={82} r={16} fill="#fff" />
        <Circle cx={98} cy={122} r={2} fill="#fff" />
      </G>
      <Path d="M85.3 128h25.4l1 6H84.3Z" fill="#000" opacity={0.1} />
      <Path d={arc([133, 82], 9, -90, 190)} stroke="#00E4AD" strokeWidth={3.5} />
    </>
  );
}
