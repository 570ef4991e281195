// The sandbox's banners. A phone shows only the middle 360 units; the header lies over the top and the
// text over the foot, so the subject stands in between, on a ground that white letters can be read on.
import {
  AMBER,
  area,
  at,
  box,
  CORAL,
  disc,
  faint,
  ground,
  icon,
  line,
  NAVY,
  ripples,
  scatter,
  sparkle,
  TEAL,
  WHITE,
} from './shapes.mjs';

const FOLDER = '../sandbox/assets/img';

/** A low street along the foot. It carries the wide view of a tablet. */
function street(seed, wall, windows) {
  // Each house takes three numbers, one for its height and one for each window, so a seed always
  // gives the same street. The window's number is drawn whether it is lit or not; changing the
  // threshold of 0.4 therefore leaves the other houses as they are.
  const next = scatter(seed);
  return Array.from({ length: 19 }, (_, i) => {
    // 19 houses, 48 apart, run from x -6 to 902 and so cover the full 900 units. Their tops lie
    // between 152 and 196.
    const [x, top] = [i * 48 - 6, 196 - next() * 44];
    // One house in three has a gable, whose ridge is at `top` and whose walls start 18 lower. The
    // flat ones reach below 270, where the picture cuts them off.
    const house =
      i % 3 === 1 ? area(`M${x} 270V${top + 18}l21-18 21 18V270Z`, wall, 1) : box(x, top, 44, 130, 3, wall);
    const lit = [0, 1].map((n) => (next() > 0.4 ? box(x + 9 + n * 16, top + 22, 8, 10, 1.5, windows) : ''));
    return house + lit.join('');
  }).join('');
}

/**
 * Painted from back to front. The strip at y 214 has the colour of the houses and merges with them
 * into one dark foot. The subject's origin lies on the strip's upper edge, so a negative y is
 * height above the street.
 */
const banner = (seed, { sky, wall, windows, glow }, ...subject) => ({
  size: [900, 270],
  density: 2.5,
  shapes: [
    ground(sky),
    ripples(450, 160, [96, 150, 220, 310], glow, 0.09),
    ...[
      [130, 96, 7],
      [236, 70, 4],
      [306, 104, 6],
      [596, 92, 7],
      [680, 112, 4],
      [790, 78, 6],
    ].map(([x, y, size]) => faint(0.7, sparkle(x, y, size, glow))),
    street(seed, wall, windows),
    box(0, 214, 900, 56, 0, wall),
    at(450, 214, {}, ...subject),
  ],
});

// Each subject stands on its origin.

const hardHat = [
  area('M-58-20C-58-66-34-92 0-92S58-66 58-20Z', AMBER, 2),
  area('M20-87C44-78 58-54 58-20H34C34-48 30-70 20-87Z', '#f2a52b', 1),
  box(-13, -102, 26, 70, 9, '#ffd98a'),
  box(-74, -24, 148, 22, 11, '#ffd98a'),
  disc(0, -52, 16, WHITE),
  icon('check-bold', 0, -52, 19, '#179c94'),
];

/**
 * The white band follows the slope of the cone's sides; if the cone changes shape, the band has to
 * be redrawn.
 */
const cone = [
  area('M-5-66H5L22-8H-22Z', '#f4714d', 2),
  area('M-12-46H12L17-29H-17Z', WHITE),
  box(-31, -9, 62, 9, 4, '#d9532f'),
];

/**
 * The label spans y -38 to -16, and its flame is centred on the middle, -27.
 */
const extinguisher = [
  line('M-2-66C-26-68-27-50-26-28', '#d5dbdf', 4),
  box(-5, -70, 10, 14, 2, '#d5dbdf'),
  line('M0-70L18-76M2-66H17', '#d5dbdf', 4),
  area('M-16-2V-44a16 16 0 0 1 32 0V-2Z', '#ee5a5f', 2),
  box(-18, -38, 36, 22, 0, WHITE),
  icon('flame-fill', 0, -27, 16, '#ee5a5f'),
];

/**
 * A function, since the purifier shows the same drop twice: large on its display and at half size
 * under the tap. It is 20 wide, and its origin lies near the middle, not at its foot.
 */
const drop = (fill) => area('M0-14C5-6 10-1 10 5a10 10 0 0 1-20 0C-10-1-5-6 0-14Z', fill, 1);

/**
 * The display runs from x -50 to -4, so its drop and the row of three dots are centred on -27. The
 * water comes after the faint glass and is painted over it at full strength.
 */
const purifier = [
  box(-62, -128, 84, 128, 16, WHITE),
  area('M4-128h2a16 16 0 0 1 16 16V-16A16 16 0 0 1 6 0H4Z', '#dcebf8'),
  box(-50, -114, 46, 58, 10, NAVY),
  at(-27, -87, { scale: 1.15 }, drop('#7fe3f0')),
  ...[-38, -27, -16].map((x) => disc(x, -65, 2, TEAL)),
  line('M-46-36H-8M-46-24H-22', '#c3d6e8', 4),
  line('M24-92H42a12 12 0 0 1 12 12v6', '#dcebf8', 9),
  at(54, -57, { scale: 0.5 }, drop('#7fe3f0')),
  faint(0.4, area('M36-44H72L67-2H41Z', WHITE, 2)),
  area('M40-30H68L65-4H43Z', '#7fe3f0', 1),
];

/**
 * Here x and y are the centre of the bubble, measured from the subject's origin. With -108, -78 it
 * lands at 342, 136 in the banner, inside the part that a phone shows.
 */
const bubble = (x, y, name, fill) => disc(x, y, 21, WHITE) + icon(name, x, y, 23, fill);

/**
 * House on the left, outdoor unit on the right, joined by a short pipe. Door and feet end at y 2,
 * and the banner moves the whole by -2 to set them on the street.
 */
const heatPump = [
  area('M-96 0V-76L-36-124L24-76V0Z', '#fff3e2', 2),
  line('M-106-70L-36-126L34-70', CORAL, 11),
  box(-78, -66, 32, 32, 4, AMBER),
  line('M-62-66v32M-78-50h32', '#fff3e2', 3),
  box(-30, -56, 28, 58, 4, '#179c94'),
  disc(-36, -88, 8, AMBER),
  line('M22-20H44', CORAL, 5),
  box(40, -54, 76, 52, 8, WHITE),
  box(48, -4, 10, 6, 1, '#b4bcc1') + box(98, -4, 10, 6, 1, '#b4bcc1'),
  disc(68, -28, 19, NAVY),
  icon('fan-fill', 68, -28, 28, '#8ff0d4'),
  line('M96-40h11M96-28h11M96-16h11', '#b4bcc1', 3.5),
  ...[60, 78, 96].map((x) => line(`M${x}-66q-7-8 0-16t0-16`, AMBER, 4)),
];

/**
 * Drawn around its origin, from y -60 to 64, as it hangs in the middle of a square and doesn't
 * stand on a street. Handles and stem come first, so the bowl covers their ends.
 */
const cup = [
  line('M-40-44C-74-46-68 2-30 4M40-44C74-46 68 2 30 4', '#f2a52b', 9),
  box(-8, 14, 16, 36, 2, '#f2a52b'),
  area('M-42-60H42V-18a42 42 0 0 1-84 0Z', AMBER, 3),
  icon('star-fill', 0, -22, 42, WHITE),
  box(-32, 46, 64, 18, 5, WHITE),
];

/**
 * The seed settles only the street. An offset can make up for a subject's own foot: the hat's brim
 * ends at y -2, and -2 * 1.12 + 2 brings it to about 0, level with the cone beside it.
 */
export const banners = {
  [`${FOLDER}/banners/safety-week.png`]: banner(
    4711,
    { sky: '#1b4d70', wall: '#12344e', windows: '#2f6c96', glow: '#bfe6ff' },
    at(0, 2, { scale: 1.12 }, ...hardHat),
    at(-122, 0, {}, ...cone),
    at(128, 0, {}, ...extinguisher),
  ),
  [`${FOLDER}/banners/clear-500.png`]: banner(
    1234,
    { sky: '#3f36a0', wall: '#282170', windows: '#5b52c4', glow: '#c9e9ff' },
    ...purifier,
    bubble(-108, -78, 'video-camera-fill', CORAL),
    bubble(114, -70, 'chats-circle-fill', '#3f36a0'),
  ),
  [`${FOLDER}/banners/heat-pumps.png`]: banner(
    9001,
    { sky: '#0f6a68', wall: '#094346', windows: '#1a827c', glow: '#d2fff0' },
    at(-6, -2, {}, ...heatPump),
  ),
  [`${FOLDER}/coin.png`]: {
    size: [32, 32],
    shapes: [disc(16, 16, 16, '#e09a1b'), disc(16, 16, 13, AMBER), icon('star-fill', 16, 16, 15, '#b9770e')],
  },
  [`${FOLDER}/contest.png`]: {
    size: [360, 360],
    density: 2.5,
    shapes: [
      ground('#3f36a0'),
      ripples(180, 180, [92, 135, 185], WHITE, 0.07),
      at(180, 180, { scale: 1.15 }, ...cup),
      sparkle(92, 110, 11, AMBER),
      sparkle(276, 228, 9, WHITE),
      sparkle(256, 92, 6, TEAL),
      disc(98, 246, 4, CORAL),
    ],
  },
};
