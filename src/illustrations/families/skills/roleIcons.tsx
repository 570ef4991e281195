/*
 * Makes the line icons for the roles, each a single path with one stroke width and the colour its
 * caller gives. The outlines come from written paths, shared shapes such as discs and gears, and
 * two small helpers here that return path text for a given middle. `lineIcon` joins these pieces
 * when the icon is rendered.
 */
import { Path } from 'react-native-svg';

import type { Drawing, Family, Size } from '@/illustrations/Drawing';
import { disc, gear, gearRim, star } from '@/illustrations/outlines';

/** Lines in the caller's `stroke`. Without one, nothing shows. */
const lineIcon = (canvas: Size, width: number, ...lines: string[]): Drawing => ({
  canvas,
  size: 'fixed',
  // The pieces are joined with nothing between them, so a written one has to begin with an
  // absolute `M`. A relative move would count from the end of the piece before it. The width is in
  // canvas units.
  shapes: ({ stroke }) => <Path d={lines.join('')} stroke={stroke} strokeWidth={width} />,
});

/**
 * The shoulders start and end 3.1 to the side and 3.9 below the middle. That is 4.98 away, so they
 * meet the circle of radius 5. For (5.5, 5.5) they run from (2.4, 9.4) to (8.6, 9.4), under a head
 * at (5.5, 4.3).
 */
const personInCircle = (x: number, y: number) =>
  `${disc([x, y], 5)}${disc([x, y - 1.2], 1.7)}M${x - 3.1} ${y + 3.9}c.2-3.5 6-3.5 6.2 0`;

/**
 * A square of 2.4 around its middle. The lines in `designer` are drawn to its edges: with middles
 * at x 1.6 and 11, the squares end at 2.8 and begin at 9.8, which is where the first line, 7 long,
 * runs. Another size here, or a moved anchor, would leave gaps or overlaps.
 */
const anchor = (x: number, y: number) => `M${x - 1.2} ${y - 1.2}h2.4v2.4h-2.4Z`;

/** The pictures on the role tiles of onboarding. */
export const roleIcons = {
  marketing: lineIcon(
    [22, 21],
    0.6,
    'M7 6.5H3.7a3.2 3.2 0 0 0 0 6.4H7ZM7 6.5q4.5-.4 8.5-4.3V17.2Q11.5 13.3 7 12.9',
    'M15.5 1.8a.8.8 0 0 1 1.6 0V17.6a.8.8 0 0 1-1.6 0ZM3.8 12.9l1.4 6.3q.2 1 1.2 1h1q1.1 0 .9-1.1L7 12.9',
    'M19.2 9.7h2.3M19 6.5l2-1.3M19 12.9l2 1.3',
  ),
  sales: lineIcon([24, 22], 0.6, 'M.5 21.5h23M3.5 21.5v-8h6v8', 'M13.5 21.5V7.8h-3L16.5.6l6 7.2h-3v13.7'),
  developer: lineIcon(
    [18, 22],
    0.5,
    gearRim([9, 9], 8.6, 45, [135, 180, 225, 270, 315, 360, 405]),
    'M6.8 16.2v-1.7q0-1-.8-1.9a4.7 4.7 0 1 1 6 0q-.8.9-.8 1.9v1.7',
    'M8.3 16.2V12L7.2 8.8l1.2.8L9 8.4l.6 1.2l1.2-.8L9.7 12v4.2',
    'M6.9 16.2h4.2a.9.9 0 0 1 0 1.8H6.9a.9.9 0 0 1 0-1.8ZM7.1 18a.9.9 0 0 0 0 1.8h3.8a.9.9 0 0 0 0-1.8M7.4 19.8a1.6 1.7 0 0 0 3.2 0',
  ),
  pManager: lineIcon([12, 22], 0.6, disc([6, 2.9], 2.4), 'M1.7 9.7c0-4.6 8.6-4.6 8.6 0Z', star([6, 17], 5.5)),
  consultant: lineIcon(
    [21, 21],
    0.5,
    disc([6.5, 10.8], 3.1),
    'M.5 20.5c0-7.2 12-7.2 12 0Z',
    'M12 .5h6.5q2 0 2 2v3.5q0 2-2 2H15l-3 2.5V8q-2 0-2-2V2.5q0-2 2-2Z',
    ...[12.8, 15.25, 17.7].map((x) => disc([x, 4.3], 0.4)),
  ),
  manager: lineIcon(
    [18, 20],
    0.4,
    'M5.2 4.5c0-5.4 7.6-5.4 7.6 0c0 7-7.6 7-7.6 0ZM5.2 4.6Q8.5 4.6 10.4 2.6q.8 1.6 2.4 2',
    'M7.1 9.2v2L2.8 12.8Q.5 13.7.5 16.5v3h17v-3q0-2.8-2.3-3.7L10.9 11.2v-2',
    'M7.1 11.2L9 13.2l1.9-2M5.9 11.7l1.4 2.9L9 13.2l1.7 1.4l1.4-2.9M8.4 13.8l-.5 4.2L9 19.4l1.1-1.4l-.5-4.2M3.8 17v2.5M14.2 17v2.5',
  ),
  hr: lineIcon(
    [22, 21],
    0.5,
    personInCircle(5.5, 5.5),
    personInCircle(16.5, 15.5),
    'M12.5 3h5v5.5m-1.8-1.8l1.8 1.8l1.8-1.8M9.5 18h-5v-5.5m1.8 1.8l-1.8-1.8l-1.8 1.8',
  ),
  designer: lineIcon(
    [22, 20],
    0.4,
    ...[1.6, 11, 20.4].map((x) => anchor(x, 1.6)),
    anchor(2.8, 10.5),
    anchor(19.2, 10.5),
    'M2.8 1.6h7m2.4 0h7M2.8 9.3Q3.5 2.8 9.8 1.8M19.2 9.3Q18.5 2.8 12.2 1.8',
    `M11 5.2L7 12.3q1.5 1.6 1.8 4h4.4q.3-2.4 1.8-4ZM11 5.2V11${disc([11, 12], 1)}`,
    'M8 16.3h6v1.5H8ZM8.8 17.8v1.8h4.4v-1.8',
  ),
  engineer: lineIcon(
    [24, 22],
    0.6,
    gear([6.8, 6.6], 6, 8),
    gear([17.2, 15.4], 6, 8),
    'M14.3 2.3q5.2 0 5.7 5.2m-1.9-1.6L20 7.5l1.6-1.9M9.7 19.7q-5.2 0-5.7-5.2m1.9 1.6L4 14.5l-1.6 1.9',
  ),
} satisfies Family;
