// The heads of the three first-run steps. They stand on the theme's PURPLE, with a sheet over their foot.
import {
  AMBER,
  area,
  at,
  box,
  CORAL,
  disc,
  HAZE,
  icon,
  LILAC,
  line,
  NAVY,
  ripples,
  sparkle,
  TEAL,
  VIOLET,
  WHITE,
} from './shapes.mjs';

/**
 * The ripples are centred on the lower edge, so only their upper halves show. Shapes passed in
 * come after the decoration and cover it; they are placed in the full 360 by 230 frame, with no
 * shift of origin.
 */
const scene = (...shapes) => ({
  size: [360, 230],
  shapes: [
    ripples(180, 230, [130, 175, 220], WHITE, 0.05),
    sparkle(52, 42, 8, AMBER),
    sparkle(318, 44, 6, WHITE),
    disc(286, 24, 3, LILAC),
    disc(26, 150, 3, LILAC),
    disc(336, 160, 3.5, AMBER),
    ...shapes,
  ],
});

const chosen = (x, y) => disc(x, y, 13, TEAL) + icon('check-bold', x, y, 15, WHITE);

/**
 * The card is centred on (0, 0), so a turn or scale given to its group pivots on its middle
 * instead of swinging it away.
 */
const roleCard = (name, fill) =>
  [
    box(-44, -58, 88, 116, 12, WHITE),
    disc(0, -16, 27, fill),
    icon(name, 0, -16, 30, WHITE),
    line('M-24 26H24', NAVY, 5),
    line('M-14 39H14', LILAC, 5),
  ].join('');

const skillChip = (name, fill) =>
  box(-40, -16, 80, 32, 16, WHITE) + icon(name, -22, 0, 18, fill) + line('M-5 0H25', LILAC, 5);

const bulb = [
  box(-15, 30, 30, 24, 8, WHITE),
  area('M-17 32C-17 18-38 12-38-14a38 38 0 0 1 76 0C38 12 17 18 17 32Z', AMBER, 2),
  line('M0 32V4L-11-8M0 4L11-8', WHITE, 4),
  line('M0-66V-76M-36-53L-43-60M36-53L43-60', AMBER, 4),
].join('');

/**
 * Both paths are fitted to the portrait's head, a disc of radius 19 around (0, -7); moving the
 * head means redrawing them.
 */
const HAIR = {
  short: 'M-19-10C-24-38 22-40 19-10C12-13 8-17 6-21C0-15-10-12-19-10Z',
  bun: 'M-19-8C-24-36 24-36 19-8C10-11 3-16 0-21C-3-16-10-11-19-8ZM-8-33a8 8 0 1 0 16 0a8 8 0 1 0-16 0',
};

/**
 * The shirt needs no clipping: its corners (30, 34.9) and (-30, 34.9) lie 46 from the centre, on
 * the rim of the inner disc, and an arc of radius 46 joins them. The neck goes over the shirt and
 * under the head.
 */
const portrait = ({ skin, shirt, hair }) =>
  [
    disc(0, 0, 50, WHITE),
    disc(0, 0, 46, HAZE),
    area('M-30 34.9C-24 14 24 14 30 34.9A46 46 0 0 1-30 34.9Z', shirt),
    line('M0 8V18', skin, 13),
    disc(0, -7, 19, skin),
    area(hair, NAVY, 1),
    disc(-7, -5, 1.9, NAVY),
    disc(7, -5, 1.9, NAVY),
    line('M-5 3Q0 7 5 3', NAVY, 1.8),
  ].join('');

/**
 * Where the tick stands inside a group, it turns with it. The avatar's tick stands outside, so the
 * scale of 1.12 leaves its size alone.
 */
export const onboarding = {
  'images/roleSelection.png': scene(
    at(88, 122, { turn: -9, scale: 0.76 }, roleCard('chart-line-up-bold', CORAL)),
    at(272, 122, { turn: 9, scale: 0.76 }, roleCard('code-bold', TEAL)),
    at(180, 106, {}, roleCard('briefcase-fill', VIOLET), chosen(40, -54)),
  ),
  'images/skillSelection.png': scene(
    at(180, 114, {}, bulb),
    at(82, 88, { turn: -6 }, skillChip('chat-circle-dots-fill', CORAL)),
    at(94, 144, { turn: 4 }, skillChip('puzzle-piece-fill', TEAL)),
    at(278, 96, { turn: 6 }, skillChip('chart-pie-slice-fill', VIOLET), chosen(40, -17)),
    at(266, 150, { turn: -4 }, skillChip('pen-nib-fill', CORAL)),
  ),
  'images/avatarSelection.png': scene(
    at(80, 124, { scale: 0.72 }, portrait({ skin: '#f6c9a8', shirt: TEAL, hair: HAIR.short })),
    at(280, 124, { scale: 0.72 }, portrait({ skin: '#b47a55', shirt: AMBER, hair: HAIR.short })),
    at(180, 106, { scale: 1.12 }, portrait({ skin: '#e0a57c', shirt: CORAL, hair: HAIR.bun })),
    chosen(221, 66),
  ),
};
