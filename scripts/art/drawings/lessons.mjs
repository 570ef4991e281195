// What the sandbox's lessons show: the scenes of its videos, and the pictures on its flashcards.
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
  icon,
  line,
  MIST,
  NAVY,
  ripples,
  sparkle,
  STEEL,
  TEAL,
  text,
  VIOLET,
  WHITE,
} from './shapes.mjs';

const ASSETS = '../sandbox/assets';
const BLUE = '#2b86de';
const DEEP = '#0b4a4f';
const PALE = '#e0f5f1';

/**
 * Symbols are passed without their style, because "-fill" is added here; a name that already has
 * it would get it twice. Callers pass the ground's colour for the icon, so it looks cut out of the
 * white disc. With radius 84 the outer ring reaches 130.2 from the centre.
 */
const emblem = (symbol, x, y, radius, colour) =>
  ripples(x, y, [radius * 1.25, radius * 1.55], WHITE, 0.1) +
  disc(x, y, radius, WHITE) +
  icon(`${symbol}-fill`, x, y, radius * 1.15, colour);

/**
 * The emblem's outer ring ends at about x 300 and the words are centred on 455, so a line wider
 * than about 310 would run into the ring. No density is set here; the posters add their own.
 */
const wide = (colour, symbol, step, title, hint) => ({
  size: [640, 360],
  shapes: [
    ground(colour),
    emblem(symbol, 170, 180, 84, colour),
    text(step, 455, 128, 17, AMBER),
    text(title, 455, 190, 52, WHITE),
    text(hint, 455, 232, 21, WHITE, 'Reading'),
  ],
});

/**
 * It takes the same five arguments as the wide scene, in the same order, but stacks emblem and
 * words on one axis. The title is smaller, 46 instead of 52, for the narrower frame.
 */
const upright = (colour, symbol, step, title, hint) => ({
  size: [360, 640],
  shapes: [
    ground(colour),
    emblem(symbol, 180, 220, 84, colour),
    text(step, 180, 404, 17, AMBER),
    text(title, 180, 460, 46, WHITE),
    text(hint, 180, 500, 20, WHITE, 'Reading'),
  ],
});

/** A theme greets in any language, on the white of the page around it. */
const greeting = (symbol) => ({
  size: [480, 480],
  shapes: [
    ground(WHITE),
    ripples(240, 240, [150, 190, 230], BLUE, 0.1),
    disc(240, 240, 112, BLUE),
    icon(`${symbol}-fill`, 240, 240, 128, WHITE),
    sparkle(384, 112, 26, AMBER),
    sparkle(84, 330, 18, TEAL),
    sparkle(362, 392, 13, CORAL),
  ],
});

/** A module theme's clip for a finished activity. The app lets confetti fall over it. */
const celebration = {
  size: [640, 640],
  shapes: [
    ground(WHITE),
    ripples(320, 320, [215, 270], AMBER, 0.14),
    disc(320, 320, 160, NAVY),
    icon('trophy-fill', 320, 324, 200, AMBER),
    sparkle(132, 168, 26, CORAL),
    sparkle(520, 214, 18, TEAL),
    sparkle(484, 492, 24, VIOLET),
    disc(150, 462, 9, TEAL),
  ],
};

/** Each scene lasts four seconds. */
export const films = {
  celebration: [celebration],
  welcome: [greeting('hand-waving'), greeting('drop')],
  extinguisher: [
    wide('#b8401f', 'fire-extinguisher', 'STEP 1 OF 4', 'Pull', 'the pin to break the seal'),
    wide(NAVY, 'door-open', 'ALWAYS', 'Stand', 'with the exit behind you'),
    wide(VIOLET, 'crosshair', 'STEP 2 OF 4', 'Aim', 'at the base of the fire'),
    wide('#127a74', 'hand-fist', 'STEP 3 OF 4', 'Squeeze', 'the handle, slowly'),
    wide('#1f6fb2', 'wind', 'STEP 4 OF 4', 'Sweep', 'from side to side'),
  ],
  upright: [
    upright('#1f6fb2', 'drop', 'STEP 1 OF 2', 'Flush', 'until the water runs clear'),
    upright('#127a74', 'flask', 'STEP 2 OF 2', 'Test', 'and show the reading'),
  ],
};

/**
 * The ground has to come first, or it would cover the shapes. At 2.2 pixels a unit the picture
 * comes out at 792 by 484.
 */
const picture = (tint, ...shapes) => ({ size: [360, 220], density: 2.2, shapes: [ground(tint), ...shapes] });

/**
 * The body's flat foot lies at 222, just below the picture's edge at 220, so it stays out of
 * sight. The hair's path is drawn for a head at (-52, -30); the shift by x + 52 and 172 brings it
 * to this head at (x, 142).
 */
const person = (x, coat, skin) =>
  area(`M${x - 46} 222a46 52 0 0 1 92 0Z`, coat) +
  disc(x, 142, 25, skin) +
  at(x + 52, -8 + 180, {}, area('M-78-32a26 26 0 0 1 52-2C-40-36-52-40-58-47C-62-38-69-34-78-32Z', NAVY, 1));

/**
 * What is inside uses the bubble's own centre as (0, 0). The tail's sign chooses its side: -1 puts
 * the tip at (-28, 44), 1 at (28, 44). Its root starts at 28, inside the box that ends at 30, so
 * no seam shows.
 */
const bubble = (x, y, fill, tail, ...inside) =>
  at(
    x,
    y,
    {},
    box(-52, -30, 104, 60, 18, fill),
    area(`M${tail * 8} 28l${tail * 20} 16l${tail * 2}-18Z`, fill, 2),
    ...inside,
  );

const conversation = picture(
  PALE,
  ripples(180, 220, [120, 170], TEAL, 0.12),
  person(84, CORAL, '#f3c5a0'),
  person(276, '#179c94', '#b9805a'),
  bubble(124, 56, WHITE, -1, line('M-32 2l10-14 10 26 11-26 11 26 10-24 11 12', CORAL, 4.5)),
  bubble(238, 66, DEEP, 1, icon('ear-fill', 0, 0, 36, WHITE)),
);

/**
 * The words sit in a red-tinted bar 236 wide and are not measured here, so a longer text needs a
 * check by eye. Both icon names are given without "-fill". The warning comes last because it
 * overlaps the card's upper right corner.
 */
const message = (symbol, words, warning) =>
  picture(
    '#e9e6fb',
    ripples(180, 110, [120, 170], VIOLET, 0.06),
    box(44, 32, 272, 156, 16, WHITE),
    disc(82, 70, 19, VIOLET),
    icon(`${symbol}-fill`, 82, 70, 22, WHITE),
    line('M114 63H212', NAVY, 7),
    line('M114 79H170', STEEL, 5),
    line('M66 108H290M66 122H236', CLOUD, 6),
    box(62, 140, 236, 32, 8, '#fde4e5'),
    text(words, 180, 161, 14, '#b3222e'),
    disc(310, 40, 22, AMBER),
    icon(`${warning}-fill`, 310, 39, 25, NAVY),
  );

/**
 * Each filter yields five shapes, which flatMap lays into one flat list. Rows step by 88 with
 * cards 72 high, so the dotted line shows only in the gaps of 16. It ends at 384, the last disc's
 * centre (120 + 3 * 88); a fifth row would need a longer line and a taller picture.
 */
const filterOrder = {
  size: [360, 450],
  density: 2.2,
  shapes: [
    ground(MIST),
    text('The order of the filters', 180, 56, 24, NAVY),
    line('M68 120V384', STEEL, 4, '0.1 9'),
    ...[
      ['funnel', 'Sediment', 'Every 6 months', '#b7791f'],
      ['cube', 'Carbon', 'Every 12 months', NAVY],
      ['waves', 'Membrane', 'Every 24 months', BLUE],
      ['sun', 'UV lamp', 'Every 12 months', VIOLET],
    ].flatMap(([symbol, name, change, colour], row) => [
      box(24, 84 + row * 88, 312, 72, 14, WHITE),
      disc(68, 120 + row * 88, 24, colour),
      icon(`${symbol}-fill`, 68, 120 + row * 88, 26, WHITE),
      text(`${row + 1}. ${name}`, 210, 116 + row * 88, 20, NAVY),
      text(change, 210, 138 + row * 88, 15, NAVY, 'Reading'),
    ]),
  ],
};

/** Its middle stays quiet for the card's title. */
const backdrop = (colour, light, symbol) => ({
  size: [360, 640],
  density: 1.6,
  shapes: [
    ground(colour),
    ripples(330, 640, [110, 180, 250], light, 0.16),
    ripples(10, 0, [80, 140], light, 0.14),
    faint(0.9, icon(`${symbol}-duotone`, 262, 548, 112, light)),
    sparkle(70, 540, 12, AMBER),
    disc(300, 96, 5, AMBER),
  ],
});

const tile = (symbol, colour) => ({
  size: [120, 120],
  shapes: [ground(MIST), disc(60, 60, 44, colour), icon(`${symbol}-fill`, 60, 60, 52, WHITE)],
});

/**
 * Each key becomes a file name, so renaming one renames its picture. The sender's r and n together
 * pass for an m, and the link's domain is decided by its end, not its start: keep both letter for
 * letter. The four checks fill two columns: index 3 lands at x 260, y 390.
 */
const cards = {
  calm: backdrop(DEEP, '#7fd6c8', 'chats-circle'),
  harness: backdrop('#7a2a18', '#f9a27f', 'hard-hat'),
  models: backdrop('#123a73', '#92c9f7', 'drop'),
  price: backdrop('#3d2f8f', '#bbb7e9', 'tag'),
  conversation,
  sender: message('envelope-simple', 'payroll@acrne-hr.example', 'warning'),
  hurry: message('chat-circle-text', 'Your account closes in 1 hour!', 'alarm'),
  link: message('package', 'acme.example.parcel-fee.test', 'link'),
  'filter-order': filterOrder,
  'four-checks': {
    size: [360, 560],
    density: 2,
    shapes: [
      ground(WHITE),
      text('Four checks, every climb', 180, 70, 25, NAVY),
      ...[
        ['tag', 'Label'],
        ['waves', 'Webbing'],
        ['needle', 'Stitching'],
        ['link', 'Buckles'],
      ].map(([symbol, name], index) =>
        at(
          100 + 160 * (index % 2),
          190 + 200 * Math.floor(index / 2),
          {},
          box(-72, -80, 144, 184, 18, '#feece4'),
          disc(0, -10, 46, '#e8603c'),
          icon(`${symbol}-fill`, 0, -10, 52, WHITE),
          text(name, 0, 72, 20, NAVY),
        ),
      ),
    ],
  },
  'hard-hat': tile('hard-hat', '#e8603c'),
  cap: tile('baseball-cap', BLUE),
  headphones: tile('headphones', VIOLET),
  sunglasses: tile('sunglasses', '#179c94'),
};

/**
 * Only films listed here get a poster; the key is also the poster's file name.
 */
const filmsWithPoster = { extinguisher: films.extinguisher, upright: films.upright };

/**
 * A poster is its film's first scene, so reordering the scenes changes it. The spread makes a
 * copy, which leaves the film's own scene without the density of 1. The practice poster is drawn
 * by itself, as it has no entry among the films.
 */
export const lessons = Object.fromEntries([
  ...Object.entries(filmsWithPoster).map(([name, [first]]) => [
    `${ASSETS}/video/${name}.png`,
    { ...first, density: 1 },
  ]),
  [
    `${ASSETS}/video/practice.png`,
    {
      ...wide('#1f6fb2', 'graduation-cap', 'ACME ACADEMY', 'Watch', 'and try it on your next visit'),
      density: 1,
    },
  ],
  ...Object.entries(cards).map(([name, drawing]) => [`${ASSETS}/img/cards/${name}.png`, drawing]),
]);
