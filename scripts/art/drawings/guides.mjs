// The sandbox's pictures that explain the app. They have no ground: the screen behind them is dark.
import {
  AMBER,
  area,
  at,
  box,
  CLOUD,
  CORAL,
  disc,
  faint,
  HAZE,
  icon,
  line,
  MIST,
  NAVY,
  ring,
  ripples,
  sparkle,
  TEAL,
  text,
  VIOLET,
  WHITE,
} from './shapes.mjs';

/**
 * Scenes are drawn around their own (0, 0), which the shift to (180, 226) puts in the middle of
 * the ripples. Title and lines keep the slide's coordinates: index 0 lands on y 484, index 1 on
 * 508. A scene has to end above the title at 450; the phone reaches 138 down, to 364.
 */
const slide = (title, lines, ...scene) => ({
  size: [360, 600],
  shapes: [
    ripples(180, 226, [120, 160], WHITE, 0.08),
    sparkle(48, 104, 10, AMBER),
    sparkle(316, 344, 8, WHITE),
    disc(300, 84, 3.5, WHITE),
    disc(36, 326, 3.5, AMBER),
    at(180, 226, {}, ...scene),
    text(title, 180, 450, 26, WHITE),
    ...lines.map((words, index) => text(words, 180, 484 + index * 24, 16, WHITE, 'Reading')),
  ],
});

/**
 * Disc and tick come back as one string, so the pair counts as a single shape in a list. The tick
 * grows with the disc: radius 21 gives 24.15.
 */
const done = (x, y, radius = 15) => disc(x, y, radius, TEAL) + icon('check-bold', x, y, radius * 1.15, WHITE);

/**
 * The row hangs from y, its top edge, and is 50 high, so the phone's steps of 58 leave gaps of 8.
 * Progress runs from 0 to 1 along a track 66 long: 0.6 draws 39.6, from -12 to 27.6. The teal bar
 * follows the track because later shapes cover earlier ones.
 */
const moduleRow = (y, name, fill, progress) =>
  [
    box(-66, y, 132, 50, 10, MIST),
    box(-59, y + 7, 36, 36, 8, fill),
    icon(name, -41, y + 25, 22, WHITE),
    line(`M-12 ${y + 17}H40`, NAVY, 5),
    line(`M-12 ${y + 34}H54`, CLOUD, 5),
    line(`M-12 ${y + 34}h${66 * progress}`, TEAL, 5),
  ].join('');

/**
 * The white screen is inset by 7 on every side and must follow the navy shell, which then shows as
 * a frame. Tick and clock come last, since they hang over the phone's edges.
 */
const phone = [
  box(-84, -138, 168, 276, 26, NAVY),
  box(-77, -131, 154, 262, 20, WHITE),
  box(-20, -123, 40, 8, 4, NAVY),
  line('M-62-92H4', NAVY, 7),
  moduleRow(-70, 'fire-extinguisher-fill', CORAL, 1),
  moduleRow(-12, 'chats-circle-fill', VIOLET, 0.6),
  moduleRow(46, 'wrench-fill', '#f2a52b', 0.25),
  line('M-22 118H22', CLOUD, 4),
  done(80, -66, 21),
  disc(-98, 64, 27, AMBER),
  icon('clock-fill', -98, 64, 32, NAVY),
];

const face = (x, y, fill) =>
  box(x, y, 62, 44, 8, HAZE) +
  disc(x + 31, y + 17, 8, fill) +
  area(`M${x + 16} ${y + 43}a15 15 0 0 1 30 0Z`, fill, 1);

/**
 * Each bar starts at -8 minus its height, so all three stand on y -8. Their colours are picked by
 * the same index: another height needs another colour. The faces, 62 wide in steps of 73, exactly
 * fill the violet panel's width, -104 to 104.
 */
const liveClass = [
  box(-116, -100, 232, 196, 18, WHITE),
  box(-104, -88, 208, 118, 10, VIOLET),
  area('M-88 30a36 36 0 0 1 72 0Z', AMBER),
  disc(-52, -30, 20, '#f3c5a0'),
  area('M-73-30a21 21 0 0 1 42-4C-44-34-52-38-57-44C-60-36-65-32-73-30Z', NAVY, 1),
  box(2, -64, 88, 68, 6, WHITE),
  ...[18, 30, 44].map((height, index) =>
    box(17 + index * 21, -8 - height, 15, height, 3, [CORAL, AMBER, TEAL][index]),
  ),
  face(-104, 40, CORAL),
  face(-31, 40, TEAL),
  face(42, 40, VIOLET),
  box(-132, -116, 68, 30, 15, CORAL),
  icon('broadcast-bold', -98, -101, 22, WHITE),
  area(
    'M88 84h44a12 12 0 0 1 12 12v18a12 12 0 0 1-12 12H104l-14 12v-12h-2a12 12 0 0 1-12-12V96a12 12 0 0 1 12-12Z',
    AMBER,
  ),
  ...[94, 110, 126].map((x) => disc(x, 105, 4, NAVY)),
];

/**
 * Only the sheet is in the turned group; medal, ribbons and pill stay upright. The medal's disc
 * follows the ribbons to hide their upper ends.
 */
const certificate = [
  at(
    -22,
    -28,
    { turn: -6 },
    box(-104, -78, 208, 156, 14, WHITE),
    box(-93, -67, 186, 134, 8, HAZE),
    icon('graduation-cap-fill', 0, -36, 38, VIOLET),
    line('M-52 0H52', NAVY, 7),
    line('M-38 20H38M-66 50h40', '#bbb7e9', 5),
  ),
  area('M56 56L42 126l22-9 13 18L84 62ZM100 56l18 68-22-7-12 18L74 62Z', CORAL, 2),
  disc(79, 46, 42, AMBER),
  ring(79, 46, 32, WHITE, 3),
  icon('star-fill', 79, 45, 38, WHITE),
  box(-124, 76, 128, 42, 21, WHITE),
  done(-102, 97),
  line('M-76 97H-16', CLOUD, 7),
  line('M-76 97H-32', TEAL, 7),
];

/** It is stretched over the screen. The arrow ends under the fourth button from the header's end on a phone. */
const coachMark = {
  size: [390, 844],
  shapes: [
    line('M205 186C232 170 248 140 246 84', WHITE, 3.5, '0.1 9'),
    line('M233 92L246 74L259 92', WHITE, 3.5),
    // Home shows through the backdrop, so the words stand on a card.
    box(40, 196, 330, 348, 20, NAVY),
    disc(205, 282, 56, WHITE),
    icon('qr-code', 205, 282, 66, NAVY),
    done(247, 242),
    text('Mark your attendance', 205, 384, 24, WHITE),
    text('In a classroom? Tap this button and', 205, 416, 16, WHITE, 'Reading'),
    text('scan the code that your trainer shows.', 205, 440, 16, WHITE, 'Reading'),
    faint(0.16, box(150, 472, 110, 44, 22, WHITE)),
    text('Got it', 205, 500, 16, WHITE),
  ],
};

/** It is fitted into the screen. The arrow ends under the second button from the header's end on a phone. */
const translateHint = (x) => ({
  size: [390, 844],
  shapes: [
    line(`M${x(250)} 196C${x(290)} 180 ${x(316)} 150 ${x(318)} 104`, WHITE, 3.5, '0.1 9'),
    line(`M${x(305)} 112L${x(318)} 94L${x(331)} 112`, WHITE, 3.5),
    box(40, 206, 310, 268, 20, NAVY),
    disc(195, 286, 50, WHITE),
    icon('translate', 195, 286, 58, NAVY),
    text('Watch in your language', 195, 382, 23, WHITE),
    text('Tap the video, then this button,', 195, 414, 16, WHITE, 'Reading'),
    text('to choose another language.', 195, 438, 16, WHITE, 'Reading'),
  ],
});

const ASSETS = '../sandbox/assets';

/**
 * The two translate pictures share one drawing and differ in the function for x: 390 - x moves the
 * arrow's tip from 318 to 72. The card, 40 to 350, is symmetrical about 195 and needs no
 * mirroring.
 */
export const guides = {
  [`${ASSETS}/img/intro/1.png`]: slide(
    'Learn between visits',
    ['Short lessons that fit your day,', 'with or without a signal.'],
    ...phone,
  ),
  [`${ASSETS}/img/intro/2.png`]: slide(
    'Learn from each other',
    ['Join live classes, ask your team', 'and share what works.'],
    ...liveClass,
  ),
  [`${ASSETS}/img/intro/3.png`]: slide(
    'See yourself grow',
    ['Build your skills step by step,', 'and earn certificates on the way.'],
    ...certificate,
  ),
  [`${ASSETS}/brevantaassetspublic/AppContent/images/overlay.png`]: coachMark,
  [`${ASSETS}/brevantaassetspublic/AppContent/images/translate-overlay.png`]: translateHint((x) => x),
  [`${ASSETS}/brevantaassetspublic/AppContent/images/translate-overlay-rtl.png`]: translateHint(
    (x) => 390 - x,
  ),
};
