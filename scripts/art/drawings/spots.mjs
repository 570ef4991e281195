// Small scenes for empty, failed and locked states, and for pop-ups.
import {
  AMBER,
  area,
  at,
  box,
  CORAL,
  disc,
  faint,
  HAZE,
  icon,
  LILAC,
  line,
  NAVY,
  ring,
  sparkle,
  TEAL,
  VIOLET,
  WHITE,
} from './shapes.mjs';

/** Shapes around the origin, on a pale disc. */
const spot = (...shapes) => ({
  size: [150, 150],
  shapes: [
    disc(75, 75, 66, HAZE),
    sparkle(133, 24, 7, AMBER),
    disc(14, 120, 3.5, LILAC),
    at(75, 75, {}, ...shapes),
  ],
});

/**
 * The mouth is a path around the centre of the face, since spot moves the origin to (75, 75). Y
 * grows downwards, so a control point below the ends makes a smile: 'M-14 11Q0 26 14 11' sags from
 * 11 to 18.5 in the middle.
 */
const face = (mouth) =>
  spot(
    disc(0, 0, 42, AMBER),
    faint(0.45, disc(-25, 8, 6, CORAL), disc(25, 8, 6, CORAL)),
    disc(-14, -7, 4.5, NAVY),
    disc(14, -7, 4.5, NAVY),
    line(mouth, NAVY, 4),
  );

/**
 * The same outline twice, grown by 6 in lilac and then by 4 in white, leaves a lilac rim of 2
 * units. Later shapes cover earlier ones, so the order counts. The third area is the folded
 * corner, over the slanted cut from (9, -37) to (27, -19).
 */
const sheet = [
  area('M-27-37H9L27-19V37H-27Z', LILAC, 6),
  area('M-27-37H9L27-19V37H-27Z', WHITE, 4),
  area('M11-37V-21H27Z', LILAC, 4),
  line('M-18-18H-4', VIOLET, 5),
  line('M-18-3H16M-18 9H12M-18 21H0', LILAC, 4),
].join('');

/**
 * The pale disc has the colour of the spot behind and reaches 3 units past the filled one, which
 * cuts a gap between badge and sheet. It does so only if the badge comes after the sheet.
 */
const badge = (name, fill, ink = WHITE) =>
  disc(28, 29, 22, HAZE) + disc(28, 29, 19, fill) + icon(name, 28, 29, 24, ink);

/**
 * The handle comes first so that the lens hides its inner end: its round cap starts about 18 units
 * from the centre, under the ring, which covers 17.5 to 24.5.
 */
const magnifier = [line('M16 16L33 33', NAVY, 9), disc(0, 0, 21, WHITE), ring(0, 0, 21, VIOLET, 7)].join('');

/**
 * `picture` is a fill colour, not a shape. The coloured field is centred on (0, -15), which is
 * where an icon for it has to go.
 */
const card = (picture) =>
  [
    box(-30, -39, 60, 78, 8, LILAC),
    box(-28, -37, 56, 74, 6, WHITE),
    box(-22, -31, 44, 32, 4, picture),
    line('M-20 12H18M-20 23H2', LILAC, 4),
  ].join('');

/**
 * Each key is the path of the file that pictures.mjs writes, and its ending picks the format. At
 * the usual density of 3, a spot of 150 units becomes 450 pixels wide.
 */
export const spots = {
  // It is shown tinted in one colour: only how much shines through draws the face.
  'images/sadFace.png': {
    size: [150, 150],
    shapes: [
      faint(0.2, disc(75, 75, 66, NAVY)),
      ring(75, 75, 66, NAVY, 6),
      disc(54, 62, 6.5, NAVY),
      disc(96, 62, 6.5, NAVY),
      line('M54 103Q75 84 96 103', NAVY, 6),
    ],
  },
  'images/happyFace.png': face('M-14 11Q0 26 14 11'),
  'images/appCrash.png': spot(sheet, badge('exclamation-mark-bold', AMBER, NAVY)),
  'images/processing.png': spot(sheet, badge('hourglass-medium-bold', VIOLET)),
  'images/versionInfo.png': spot(
    at(-8, -3, { turn: -10 }, box(-32, -42, 64, 84, 6, VIOLET)),
    sheet,
    badge('arrows-clockwise-bold', AMBER, NAVY),
  ),
  'images/lock.png': spot(
    line('M-18-6V-20a18 18 0 0 1 36 0V-6', NAVY, 8),
    box(-33, -10, 66, 52, 10, AMBER),
    disc(0, 11, 7, NAVY),
    line('M0 12V25', NAVY, 6),
  ),
  'images/competency_level.png': spot(
    box(-42, 18, 25, 22, 4, LILAC),
    box(-13, 2, 25, 38, 4, VIOLET),
    box(16, -14, 25, 54, 4, NAVY),
    area('M24-45L43-38L24-31Z', CORAL, 1.5),
    line('M23-47V-14', NAVY, 3),
  ),
  'images/newSearch.png': spot(at(-7, -7, { scale: 1.35 }, magnifier, sparkle(0, 0, 11, AMBER))),
  'images/announcement.png': spot(
    at(
      -6,
      2,
      { turn: -16 },
      line('M-20 10L-14 34', NAVY, 11),
      disc(22, 0, 11, AMBER),
      area('M-14-11Q6-14 19-28V28Q6 14-14 11Z', VIOLET, 3),
      box(-40, -15, 28, 30, 9, LILAC),
      line('M39-17L48-24M43 0H54M39 17L48 24', CORAL, 4),
    ),
  ),
  'images/emptyExploreView.png': {
    size: [206, 138],
    shapes: [
      disc(103, 69, 66, HAZE),
      at(58, 74, { turn: -12, scale: 0.85 }, card(TEAL)),
      at(148, 74, { turn: 12, scale: 0.85 }, card(CORAL)),
      at(103, 64, {}, card(AMBER), icon('book-open-fill', 0, -15, 22, WHITE)),
      at(128, 95, { scale: 0.85 }, magnifier),
      sparkle(180, 20, 7, AMBER),
      disc(22, 26, 3.5, LILAC),
    ],
  },
};
