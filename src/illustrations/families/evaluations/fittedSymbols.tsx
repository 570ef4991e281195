// Line symbols in one colour, at the caller's size.
import { Path } from 'react-native-svg';

import type { Drawing, Family } from '@/illustrations/Drawing';
import { arc, disc, type Point } from '@/illustrations/outlines';
import { CurrentTheme } from '@/theme/CurrentTheme';

/**
 * The second and third strokes cross the barrel of the pencil, parting the tip and the end from
 * the middle.
 */
const PENCIL = 'M6 122l8-34L92 10a13 13 0 0 1 18 0l8 8a13 13 0 0 1 0 18L40 114ZM82 20l26 26M14 88l26 26';

/**
 * The cross shares its centre with the disc: 12.7 to 15.9 is centred on 14.3, and 13 to 16.2 on
 * 14.6. Move one and the other has to follow.
 */
const MISSED_PAGE = [
  'M8.5 18H4a2 2 0 0 1-2-2V3a2 2 0 0 1 2-2h9a2 2 0 0 1 2 2v5',
  'M5 4.8h7M5 7.8h6M5 10.8h2.8M5 13.8h2',
  disc([14.3, 14.6], 4.6),
  'M12.7 13l3.2 3.2m0-3.2l-3.2 3.2',
];

const NODES: Point[] = [
  [102, 256],
  [410, 94],
  [410, 418],
];
/**
 * The links run from rim to rim, not from centre to centre: (102, 256) to (171, 220) is about 77.8
 * long, against a disc radius of 78. A change to a node or to the radius needs new end points.
 */
const SHARE = [
  ...NODES.map((node) => disc(node, 78) + arc(node, 40, 280, 350)),
  'M171 220L341 130M171 292L341 382',
];

const POINTING_HAND =
  'M15.5 26V13.5a2.25 2.25 0 0 1 4.5 0V22m0-2a2 2 0 0 1 4 0v2.5m0-1.3a2 2 0 0 1 4 0v2.3m0-1a1.8 1.8 0 0 1 3.6 0V28' +
  'c0 5.5-3 9-8 9h-2c-3.5 0-5.5-1.5-7.5-4.5l-4.6-7c-1.5-2.5 1.5-4.5 3.4-2.4L15.5 26';
const RIPPLES = [6, 10].map(
  (radius) => arc([17.8, 12.5], radius, 165, 235) + arc([17.8, 12.5], radius, 305, 375),
);
const ARROWS = 'M15 5H5m3.5-3.5L5 5l3.5 3.5M20.5 5h10M27 1.5L30.5 5L27 8.5';

/**
 * The colour is a function, called when the shapes are drawn, so a theme colour is read at that
 * moment and not when the module loads.
 */
const symbol = (side: number, d: string, strokeWidth: number, color: () => string): Drawing => ({
  canvas: [side, side],
  size: 'fitted',
  takesStyle: true,
  shapes: () => <Path d={d} stroke={color()} strokeWidth={strokeWidth} />,
});

export const fittedSymbols = {
  edit: symbol(128, PENCIL, 8, () => CurrentTheme.Theme.NEUTRALCOLOR),
  missedModules: symbol(20, MISSED_PAGE.join(''), 1.25, () => CurrentTheme.Theme.PRIMARYCOLOR),
  share: symbol(512, SHARE.join(''), 28, () => CurrentTheme.Theme.WHITE),
  tap: symbol(38, POINTING_HAND + RIPPLES.join(''), 1.6, () => '#ffffff'),
  swipe: symbol(38, POINTING_HAND + ARROWS, 1.6, () => '#ffffff'),
} satisfies Family;
