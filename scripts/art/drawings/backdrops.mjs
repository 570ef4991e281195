// Pictures that fill a box or a screen and get cropped: what matters stands in the middle.
import {
  AMBER,
  area,
  at,
  box,
  CLOUD,
  CORAL,
  disc,
  faint,
  ground,
  HAZE,
  icon,
  LILAC,
  line,
  MIST,
  NAVY,
  ripples,
  scatter,
  sparkle,
  STEEL,
  TEAL,
  VIOLET,
  WHITE,
} from './shapes.mjs';

/**
 * Calls `draw` in the order of the index. The drawings below rely on that, because they share one
 * `next` whose values come in sequence.
 */
const times = (count, draw) => Array.from({ length: count }, (_, i) => draw(i));

/**
 * The shapes are drawn around their own origin, and `at` moves that to the centre: for 360 by 260
 * it lies at 180, 130.
 */
const placeholder = (width, height, ...shapes) => ({
  size: [width, height],
  density: 2,
  shapes: [
    ground(CLOUD),
    ripples(width / 2, height / 2, [76, 120, 170], WHITE, 0.22),
    at(width / 2, height / 2, {}, ...shapes),
  ],
});

/**
 * The left page alone, with two lines of text. Its inner edge stops at x -5, which leaves room for
 * the spine.
 */
const page =
  area('M-5-24C-15-32-28-34-42-33V24C-28 23-15 25-5 33Z', STEEL, 3) +
  line('M-34-16Q-23-16-13-11M-34-3Q-23-3-13 2', MIST, 3.5);
/**
 * Mirroring sends x -5 to 5, so the two pages stand 10 units apart.
 */
const openBook = `${page}<g transform="scale(-1 1)">${page}</g>`;

/**
 * Painted from back to front: flame, fins and nozzle come first, so that the body hides their
 * inner ends. The nose repeats the upper curve of the body and has to change with it.
 */
const rocket = [
  area('M-13 52Q-16 76 0 98Q16 76 13 52Z', AMBER, 2),
  area('M-27 6L-50 36V62L-22 44ZM27 6L50 36V62L22 44Z', CORAL, 3),
  box(-17, 42, 34, 14, 4, NAVY),
  area('M0-88C36-58 40-4 23 45H-23C-40-4-36-58 0-88Z', WHITE, 2),
  area('M0-88C10-80 17-70 22-58H-22C-17-70-10-80 0-88Z', CORAL, 2),
  disc(0, -22, 17, LILAC),
  disc(0, -22, 11, NAVY),
  line('M0 22V58', CORAL, 7),
].join('');

/**
 * Twelve rows of six icons, 72 apart; odd rows move by half of that, so the icons don't line up in
 * columns. Their last icon sits at 360 + 36 = 396, right on the picture's edge, and is cut in half
 * there.
 */
function chatPattern() {
  const names = [
    'chat-circle',
    'book-open',
    'lightbulb',
    'star',
    'paper-plane-tilt',
    'smiley',
    'pencil-simple',
  ];
  // A fixed seed gives the same tilts on each run.
  const next = scatter(7);
  return times(6 * 12, (i) => {
    const row = Math.floor(i / 6);
    const x = (i % 6) * 72 + (row % 2) * 36;
    // Tilts by up to 25 degrees either way. Each row starts three names further on than the row
    // above: row 1 starts with i = 6, and (6 + 4) % 7 = 3 picks 'star' below 'chat-circle'.
    return at(
      x,
      row * 68 + 26,
      { turn: next() * 50 - 25 },
      icon(names[(i + row * 4) % names.length], 0, 0, 26, CLOUD),
    );
  });
}

/**
 * Scatters 45 pieces over a grid of 9 by 5 cells. The shift of at most 24 is smaller than a cell,
 * so the pieces look loose but stay evenly spread, and the last cell ends at 348, 184, within the
 * 360 by 200 picture.
 */
function confetti() {
  const colours = [AMBER, CORAL, TEAL, VIOLET, LILAC];
  const pieces = [
    (fill) => box(-5, -2, 10, 4, 1.5, fill),
    (fill) => disc(0, 0, 3, fill),
    (fill) => line('M-8 0q4-6 8 0t8 0', fill, 2.5),
    (fill) => sparkle(0, 0, 6, fill),
  ];
  const next = scatter(2024);
  // Each piece takes four numbers, for x, y, turn and form, in this order. One more call to `next`
  // would change all the pieces after it. Pieces shrink on the way down, from a scale of about
  // 1.12 at y 12 to 0.64 at y 184.
  return times(9 * 5, (i) => {
    const [x, y] = [(i % 9) * 39 + 12 + next() * 24, Math.floor(i / 9) * 37 + 12 + next() * 24];
    return at(
      x,
      y,
      { turn: next() * 180, scale: 1.15 - y / 360 },
      pieces[Math.floor(next() * 4)](colours[i % 5]),
    );
  });
}

/**
 * Draws 41 bars, 12 apart, from x 80 to 560, which centres them in the banner's 640 units.
 */
function soundWave() {
  const next = scatter(31337);
  return times(41, (i) => {
    // The squared sine is 0 at both ends and 1 in the middle, so the wave swells and fades: half a
    // bar measures 3 at i = 0 and between 21 and 73 at i = 20.
    const half = 3 + Math.sin((Math.PI * i) / 40) ** 2 * (18 + next() * 52);
    return line(`M${80 + i * 12} ${180 - half}v${2 * half}`, VIOLET, 6);
  });
}

/**
 * Shapes are painted in their order, so a `ground` has to come before whatever should show on it.
 * The vignette's `ground` refers to its gradient by the id 'shade', and the two must keep the same
 * name.
 */
export const backdrops = {
  // Dark and quiet: the sign-in form writes on it in white, beside any edition's colour.
  'images/loginbg.png': {
    size: [840, 840],
    density: 1.5,
    shapes: [
      ground(NAVY),
      ripples(640, -20, [150, 250, 350], LILAC, 0.04),
      ripples(190, 880, [130, 220, 310], LILAC, 0.04),
    ],
  },
  'images/modulePlaceholder.png': placeholder(360, 260, openBook),
  'images/journeyPlaceholder.png': placeholder(
    260,
    260,
    line('M-22 36H16a14 14 0 0 0 0-28H-16a14 14 0 0 1 0-28H14', STEEL, 5, '0.1 9.6'),
    disc(-34, 36, 8, STEEL),
    line('M26-18V-50', STEEL, 5),
    area('M27-50L47-42L27-34Z', STEEL, 2),
  ),
  'images/pictureframe.png': placeholder(360, 260, icon('image-fill', 0, 0, 88, STEEL)),
  'images/userthumbnail.png': {
    size: [100, 100],
    shapes: [ground(CLOUD), disc(50, 40, 18, STEEL), disc(50, 102, 38, STEEL)],
  },
  'images/rocket.png': {
    size: [840, 840],
    density: 2,
    shapes: [
      ground(HAZE),
      ripples(420, 390, [250, 195], LILAC, 0.16),
      disc(420, 390, 140, VIOLET),
      at(422, 388, { turn: 40, scale: 1.15 }, rocket),
      sparkle(350, 322, 11, AMBER),
      sparkle(500, 450, 8, WHITE),
      disc(396, 286, 3.5, LILAC),
      disc(316, 388, 3, WHITE),
      disc(448, 492, 3.5, LILAC),
    ],
  },
  'images/bgchat.png': { size: [396, 800], density: 2, shapes: [ground(MIST), faint(0.7, ...chatPattern())] },
  'images/AudioBanner.jpg': {
    size: [640, 360],
    density: 1.5,
    shapes: [ground(NAVY), ripples(320, 180, [120, 200, 280], LILAC, 0.035), ...soundWave()],
  },
  'images/bottomVignette.png': {
    size: [8, 120],
    density: 2,
    shapes: [
      '<linearGradient id="shade" x2="0" y2="1"><stop stop-opacity="0"/><stop offset="1" stop-opacity="0.7"/></linearGradient>',
      ground('url(#shade)'),
    ],
  },
  'images/confetti.png': { size: [360, 200], shapes: confetti() },
  'images/role_bg.png': {
    size: [360, 240],
    shapes: [ground('#2a3a69'), ripples(290, 90, [100, 150, 200], VIOLET, 0.28)],
  },
  'images/skillAssessmentBg.png': {
    size: [360, 200],
    shapes: [
      ground('#493e8f'),
      ripples(350, 20, [60, 105, 150], LILAC, 0.1),
      sparkle(322, 40, 11, AMBER),
      sparkle(298, 66, 5, WHITE),
    ],
  },
  'images/learnerLandingBg.png': {
    size: [840, 840],
    density: 1.5,
    shapes: [
      ground(VIOLET),
      ripples(620, 40, [140, 230, 320], WHITE, 0.04),
      ripples(200, 860, [150, 250], NAVY, 0.1),
    ],
  },
};
