/*
 * Builds a set of line icons, most of them for empty states, from path strings. `icon` joins the
 * grey strings into one path and paints a coloured mark over it, with line widths worked out from
 * the canvas. The helpers for people, rays and linked nodes return strings for that path, while
 * `exclamation` and `tick` supply the mark. Coordinates are in the units of each icon's own
 * canvas, so they can't be moved between icons unchanged.
 */
import type { ReactNode } from 'react';
import { Circle, G, Path } from 'react-native-svg';

import type { Drawing, Family } from '@/illustrations/Drawing';
import { angleOf, distance } from '@/illustrations/figure/geometry';
import { arc, disc, type Point, pointAt, ray } from '@/illustrations/outlines';

const GREY = '#727272';
const RED = '#e81010';
const GREEN = '#37b746';

/** The line's width as a share of the canvas, so that all icons have the same weight at the same size. */
const LINE = 1 / 30;

/** Grey line art of what is missing, and one coloured mark. */
function icon(canvas: Drawing['canvas'], art: string[], mark: (line: number) => ReactNode): Drawing {
  // A 36 unit canvas gets a line of 1.2 and a 60.6 unit one 2.02. Fitted into a box of 60 by 60,
  // both come out about 2 wide.
  const line = Math.max(...canvas) * LINE;
  return {
    canvas,
    size: 'fitted',
    takesStyle: true,
    // The strings are put end to end, so each must open with its own move command. The mark comes
    // second to lie on top, and its line is half as heavy again.
    shapes: () => (
      <>
        <Path d={art.join('')} stroke={GREY} strokeWidth={line} />
        {mark(line * 1.5)}
      </>
    ),
  };
}

function exclamation([x, y]: Point, height: number) {
  return function mark(line: number) {
    const top = y - height / 2;
    return (
      <G>
        <Path d={`M${x} ${top + line / 2}v${height - line * 2.75}`} stroke={RED} strokeWidth={line} />
        <Circle cx={x} cy={top + height - line * 0.6} r={line * 0.6} fill={RED} />
      </G>
    );
  };
}

/**
 * Placed by fixed coordinates on the card of `PAGE_AND_CARD`, so it fits only that 36 by 36 art.
 */
const tick = (line: number) => <Path d="M21.6 18.3l3.1 3.1l5.9-6.4" stroke={GREEN} strokeWidth={line} />;

/** Head and shoulders that fill a ring of this radius. */
function personInRing(center: Point, radius: number) {
  // Angles grow clockwise from the right, so 130 and 50 are the lower left and lower right of the
  // ring. The shoulders curve up between them. Their ends are about 1.29 radii apart, so a
  // shoulder radius below 0.65 of the ring's could not span them.
  const [x, y] = center;
  const shoulder = radius * 0.7;
  return [
    disc(center, radius),
    disc([x, y - radius * 0.24], radius * 0.32),
    `M${pointAt(center, radius, 130)}A${shoulder} ${shoulder} 0 0 1 ${pointAt(center, radius, 50)}`,
  ].join('');
}

/**
 * Nothing here is filled, so a line behind another would show through. The page's outline
 * therefore breaks off at 4.6 and 31.4, the top and bottom of the card in front, and also leaves a
 * gap for the clip.
 */
const PAGE_AND_CARD = [
  'M7 2.2H2.6a2 2 0 0 0-2 2V33.4a2 2 0 0 0 2 2H19.4a2 2 0 0 0 2-2V31.4M15 2.2h4.4a2 2 0 0 1 2 2v.4',
  'M8 .6h6a1 1 0 0 1 1 1V3a1 1 0 0 1-1 1H8A1 1 0 0 1 7 3V1.6a1 1 0 0 1 1-1Z',
  'M4.6 9h8M4.6 12.6h8M4.6 16.2h5.5M4.6 19.8h8M4.6 23.4h8M4.6 27h8M4.6 30.6h4.5',
  'M18.6 4.6H33.4a2 2 0 0 1 2 2V29.4a2 2 0 0 1-2 2H18.6a2 2 0 0 1-2-2V6.6a2 2 0 0 1 2-2Z',
];

/**
 * The exclamation mark of `team` is written out as [21.15, 8.5], which is this point moved up by
 * 14.8. Change both together.
 */
const TEAM_CENTER: Point = [21.15, 23.3];
const NETWORK_CENTER: Point = [18.4, 20.6];

/**
 * `satisfies` checks the points but keeps the names, so `joined` accepts no node that isn't here.
 */
const BRAIN_NODES = {
  brow: [3, 24],
  forehead: [7.5, 15.5],
  crown: [17, 12.5],
  front: [12.5, 22.5],
  middle: [22, 21.5],
  back: [32.5, 23],
  temple: [8.5, 31],
  base: [18.5, 30.5],
  nape: [28.5, 31.5],
  stem: [24.5, 38.2],
} satisfies Record<string, Point>;
const NODE_RADIUS = 1.9;

/** Lines from node to node that stop at their rims. */
function joined(...names: (keyof typeof BRAIN_NODES)[]) {
  const nodes = names.map((name) => BRAIN_NODES[name]);
  return nodes
    .slice(1)
    .map((to, index) => {
      // The list was cut by one at the front, so the same index in the full list is the node
      // before. From forehead to front is 8.6 units, so the line runs from 1.9 to 6.7. Linked
      // nodes must be more than 3.8 apart.
      const from = nodes[index]!;
      return ray(from, NODE_RADIUS, distance(from, to) - NODE_RADIUS, angleOf(from, to));
    })
    .join('');
}

/**
 * Where a ring surrounds the exclamation mark, both are given the same centre and must move
 * together. In `program`, the ray at -45 has no disc at its end and stops at 12: the ring's centre
 * is about 18.5 away and its radius is 6.5, so the ray just meets the rim.
 */
export const emptyIcons = {
  moduleempty: icon([36, 36], PAGE_AND_CARD, exclamation([26, 18], 12)),

  module: icon([36, 36], PAGE_AND_CARD, tick),

  team: icon(
    [42.3, 39.1],
    [
      ...[-90, 30, 150].map((angle) => ray(TEAM_CENTER, 0, 4.4, angle)),
      ...[-90, 30, 150].map((angle) => arc(TEAM_CENTER, 15, angle + 42, angle + 78)),
      disc(pointAt(TEAM_CENTER, 14.8, -90), 7.6),
      personInRing(pointAt(TEAM_CENTER, 14.8, 30), 7.6),
      personInRing(pointAt(TEAM_CENTER, 14.8, 150), 7.6),
    ],
    exclamation([21.15, 8.5], 9),
  ),

  search: icon(
    [33, 33],
    [disc([13.4, 13.4], 12.8), disc([13.4, 13.4], 10), 'M23.7 21.2l8.1 8.1a1.77 1.77 0 0 1-2.5 2.5l-8.1-8.1'],
    exclamation([13.4, 13.4], 11),
  ),

  notificationempty: icon(
    [39.2, 40.2],
    [
      'M21.2 7.5H5.2A4.5 4.5 0 0 0 .7 12V35a4.5 4.5 0 0 0 4.5 4.5h23A4.5 4.5 0 0 0 32.7 35V18.6',
      'M16.7 16.4c-3.4 0-5.6 2.5-5.6 5.7c0 3.5-.8 4.9-2.2 6.4c-.4.5-.1 1.2.6 1.2h14.4c.7 0 1-.7.6-1.2c-1.4-1.5-2.2-2.9-2.2-6.4c0-3.2-2.2-5.7-5.6-5.7Z',
      'M16.7 16.4v-2M14.3 31.9a2.6 2.6 0 0 0 4.8 0',
      disc([31.1, 8.1], 7.4),
    ],
    exclamation([31.1, 8.1], 8.8),
  ),

  program: icon(
    [38.8, 39],
    [
      personInRing(NETWORK_CENTER, 7.4),
      ...[0, 45, 90, 135, 180, 225, 270].map(
        (angle) => ray(NETWORK_CENTER, 7.4, 12.6, angle) + disc(pointAt(NETWORK_CENTER, 15.1, angle), 2.5),
      ),
      ray(NETWORK_CENTER, 7.4, 12, -45),
      disc([31.5, 7.5], 6.5),
    ],
    exclamation([31.5, 7.5], 8),
  ),

  usersempty: icon(
    [60.6, 51.8],
    [disc([21, 20.5], 10), 'M1.1 50.7C1.1 41 9.5 35 21 35s19.9 6 19.9 15.7Z', disc([48, 12.6], 11.5)],
    exclamation([48, 12.6], 13.6),
  ),

  chat: icon(
    [40.6, 36.3],
    [
      'M16 .7H35.4a4.5 4.5 0 0 1 4.5 4.5V26.5L34.4 21.5H16A4.5 4.5 0 0 1 11.5 17V5.2A4.5 4.5 0 0 1 16 .7Z',
      'M8.5 12H4.7a4 4 0 0 0-4 4V35.6L5.7 31H22.5a4 4 0 0 0 4-4V24.5',
    ],
    exclamation([25.7, 11], 11.5),
  ),

  skill: icon(
    [40.1, 40.8],
    [
      ...Object.values(BRAIN_NODES).map((node) => disc(node, NODE_RADIUS)),
      joined(
        'crown',
        'forehead',
        'brow',
        'temple',
        'base',
        'stem',
        'nape',
        'back',
        'middle',
        'crown',
        'front',
      ),
      joined('forehead', 'front', 'base', 'middle', 'nape'),
      joined('temple', 'front'),
      'M18.9 12.2l5.5-1.2M32.4 21.1l-.2-5.5',
      disc([31.9, 8.2], 7.4),
    ],
    exclamation([31.9, 8.2], 8.8),
  ),

  buzzempty: icon(
    [39, 46.6],
    ['M17.5 8.5L.9 30.5H11.5L8.5 45.7L26 23.5H14.8Z', disc([30, 9], 8.2)],
    exclamation([30, 9], 9.8),
  ),
} satisfies Family;
