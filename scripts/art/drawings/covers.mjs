// The sandbox's cover pictures: a skill's colours, a frame of tiles, and the subject in the middle,
// where every crop from wide to square keeps it.
import { iconShapes, place } from '../phosphor.mjs';
import { area, at, box, disc, faint, ground, icon, line, ring, WHITE } from './shapes.mjs';

const FOLDER = '../sandbox/assets/img/covers';
/**
 * The motifs are written out for this size, with edges at 22.5, half a tile. Changing it alone
 * would leave them too small or too large for their squares.
 */
const TILE = 45;

/** By skill: its four colours, and its symbol. */
const skills = {
  11: { dark: '#7a2a18', main: '#e8603c', light: '#f9a27f', accent: '#ffd166', symbol: 'hard-hat' },
  12: { dark: '#0b4a4f', main: '#179c94', light: '#7fd6c8', accent: '#ffc9a3', symbol: 'hand-heart' },
  13: { dark: '#2a2270', main: '#6557d2', light: '#aba3f2', accent: '#8ff0d4', symbol: 'database' },
  14: { dark: '#5e1640', main: '#c2417f', light: '#ee98bd', accent: '#ffd98a', symbol: 'buildings' },
  15: { dark: '#5c3a0a', main: '#f2a52b', light: '#fdd687', accent: '#ff8a70', symbol: 'target' },
  16: { dark: '#123a73', main: '#2b86de', light: '#92c9f7', accent: '#9ff3f0', symbol: 'package' },
  17: { dark: '#162c4c', main: '#44607f', light: '#93abc4', accent: '#ffb454', symbol: 'wrench' },
  18: { dark: '#1c4a2c', main: '#47a160', light: '#a5dba4', accent: '#ffe38f', symbol: 'users-three' },
  19: { dark: '#0d4560', main: '#1ba3c6', light: '#8edcef', accent: '#ffe08a', symbol: 'path' },
  20: { dark: '#44196b', main: '#9450cf', light: '#cfa8f0', accent: '#ffc6e0', symbol: 'broadcast' },
  21: { dark: '#38470f', main: '#86a62c', light: '#cbe08a', accent: '#fff0a6', symbol: 'table' },
  22: { dark: '#6b1526', main: '#dc4a5e', light: '#f6a3ad', accent: '#ffdfb0', symbol: 'presentation-chart' },
};

/** By picture: its skill, its subject, and a small companion. */
const subjects = {
  'module-101': [11, 'fire-extinguisher', 'flame'],
  'module-102': [12, 'chats-circle', 'ear'],
  'module-103': [13, 'shield-check', 'lock-key'],
  'module-104': [12, 'microphone-stage', 'question'],
  'module-105': [11, 'first-aid-kit', 'heartbeat'],
  'module-106': [14, 'hand-waving', 'star'],
  'module-107': [11, 'van', 'traffic-cone'],
  'module-108': [11, 'ladder', 'warning'],
  'module-109': [11, 'hand-arrow-up', 'package'],
  'module-110': [11, 'plugs', 'lightning'],
  'module-111': [12, 'door-open', 'smiley'],
  'module-112': [12, 'notepad', 'camera'],
  'module-113': [12, 'smiley-wink', 'heart'],
  'module-114': [12, 'trophy', 'quotes'],
  'module-115': [13, 'envelope-open', 'fish'],
  'module-116': [13, 'device-mobile', 'map-pin'],
  'module-117': [13, 'table', 'funnel'],
  'module-118': [13, 'chart-pie-slice', 'calendar-dots'],
  'module-119': [14, 'scales', 'seal-check'],
  'module-120': [14, 'gift', 'hand-palm'],
  'module-122': [14, 'megaphone', 'users'],
  'module-123': [15, 'map-trifold', 'map-pin'],
  'module-124': [15, 'lightbulb-filament', 'magnifying-glass'],
  'module-125': [15, 'tag', 'coins'],
  'module-126': [15, 'sailboat', 'dice-five'],
  'module-127': [15, 'handshake', 'video-camera'],
  'module-128': [15, 'briefcase', 'users'],
  'module-129': [16, 'drop-half-bottom', 'sparkle'],
  'module-130': [16, 'fan', 'thermometer-simple'],
  'module-131': [16, 'certificate', 'shield-check'],
  'module-132': [16, 'rocket-launch', 'drop'],
  'module-133': [16, 'cloud-rain', 'umbrella'],
  'module-134': [17, 'pipe-wrench', 'drop'],
  'module-135': [17, 'gauge', 'lightning'],
  'module-136': [17, 'thermometer-cold', 'seal-check'],
  'module-137': [17, 'toolbox', 'house'],
  'module-138': [18, 'steering-wheel', 'chat-circle-dots'],
  'module-139': [18, 'chat-teardrop-text', 'thumbs-up'],
  'module-140': [18, 'sun-horizon', 'coffee'],
  'artifact-1': [12, 'hourglass-medium', 'article'],
  'artifact-2': [16, 'flask', 'play'],
  'artifact-3': [15, 'headphones', 'microphone'],
  'team-201': [12, 'van', 'users'],
  'team-202': [11, 'shield-star', 'users'],
  'team-203': [16, 'drop', 'users'],
  'team-204': [17, 'books', 'users'],
  'team-205': [18, 'flag-banner', 'users'],
  'team-206': [21, 'map-pin-area', 'users'],
  'team-207': [19, 'umbrella', 'users'],
  'team-208': [15, 'cricket', 'users'],
  'team-209': [16, 'test-tube', 'users'],
  'team-210': [20, 'lightbulb', 'users'],
  'module-141': [14, 'book-open-text', 'wrench'],
  'artifact-4': [16, 'cooking-pot', 'article'],
  'artifact-5': [11, 'moon-stars', 'article'],
  'artifact-6': [15, 'timer', 'article'],
  'artifact-7': [18, 'phone-call', 'article'],
  'artifact-8': [13, 'package', 'article'],
  'artifact-9': [17, 'pipe', 'article'],
  'artifact-10': [12, 'flower-tulip', 'article'],
  'artifact-11': [16, 'snowflake', 'article'],
  'artifact-12': [11, 'ladder-simple', 'article'],
  'artifact-13': [14, 'question', 'article'],
  'artifact-14': [13, 'chart-line-up', 'article'],
  'artifact-15': [17, 'arrows-clockwise', 'play'],
  'artifact-16': [11, 'person-arms-spread', 'play'],
  'artifact-17': [18, 'garage', 'play'],
  'artifact-18': [12, 'cake', 'microphone'],
  'artifact-19': [16, 'test-tube', 'microphone'],
  'artifact-20': [18, 'identification-badge', 'microphone'],
};

/** The course collections, from number 1 on. Their service has a folder of its own. */
const collections = [
  [14, 'signpost', 'star'],
  [16, 'umbrella', 'drop'],
  [15, 'trend-up', 'handshake'],
  [18, 'compass', 'users'],
];

/** Each fills a tile around the origin. */
const motifs = [
  (fill) => area('M-22.5-22.5H22.5A45 45 0 0 1-22.5 22.5Z', fill),
  (fill) => area('M-22.5-22.5A45 45 0 0 1 22.5 22.5A45 45 0 0 1-22.5-22.5Z', fill),
  (fill) => area('M-22.5 0A22.5 22.5 0 0 1 22.5 0ZM-22.5 22.5A22.5 22.5 0 0 1 22.5 22.5Z', fill),
  (fill) => ring(0, 0, 13, fill, 8),
  (fill) => [-12, 0, 12].flatMap((x) => [-12, 0, 12].map((y) => disc(x, y, 2.6, fill))).join(''),
  (fill) => area('M-22.5-22.5H22.5L-22.5 22.5Z', fill),
  (fill) => [-11, 0, 11].map((y) => line(`M-13 ${y}H13`, fill, 4)).join(''),
];

/** Two stairs of tiles in opposite corners, as [column, row] from the corner. */
const STAIR = [
  [0, 0],
  [1, 0],
  [0, 1],
  [1, 1],
  [0, 2],
  [2, 0],
];

/**
 * Nothing here is random: the same seed and colours give the same tiles on each run. The two
 * stairs are laid out for a picture of 320 by 180, the size that `cover` returns.
 */
function tiles(seed, { dark, light, accent }) {
  // Turns seed and n into a repeatable index by way of a sine. For seed 0 and n 0 the sine is 0,
  // so the first entry is taken; the first tile of 'module-101' therefore has the accent colour.
  const pick = (list, n) => list[Math.floor(Math.abs(Math.sin(seed * 12.9 + n * 78.2)) * 4375) % list.length];
  const stair = (first) =>
    STAIR.map(([column, row], index) => {
      // The first stair counts from 0 to 5 and the second from 6 to 11, so the corners differ in
      // colours and motifs.
      const n = first + index;
      // True for [0, 0], [1, 1] and [0, 2], so filled and open tiles alternate like a chessboard.
      // [2, 0] would fit the pattern too, but the second condition keeps it open.
      const isFilled = (column + row) % 2 === 0 && column < 2;
      // A filled tile has a dark square behind it, so dark is no choice for its motif. On an open
      // one light is listed twice and gets two of three chances.
      const fill = isFilled ? pick([accent, light], n) : pick([light, dark, light], n);
      // Quarter turns about the tile's centre keep the motif inside its square. The 20 added to n
      // keeps the turn from following the choice of colour. Steps of 3 through seven motifs don't
      // repeat within a stair: seed 0 gives 0, 3, 6, 2, 5, 1.
      const motif = at(
        0,
        0,
        { turn: pick([0, 90, 180, 270], n + 20) },
        motifs[(seed + n * 3) % motifs.length](fill),
      );
      const tile = isFilled ? box(-TILE / 2, -TILE / 2, TILE, TILE, 0, dark) + motif : faint(0.55, motif);
      // Moves the motif's origin to the centre of its tile: column 1 lies at 1.5 * 45 = 67.5.
      return at((column + 0.5) * TILE, (row + 0.5) * TILE, {}, tile);
    });
  // Half a turn around 320, 180 makes the second stair grow from the bottom right corner, up and
  // to the left.
  const corners = at(0, 0, {}, ...stair(0)) + at(320, 180, { turn: 180 }, ...stair(STAIR.length));
  // Even seeds are mirrored, x becoming 320 - x, which puts the stairs at the top right and bottom
  // left.
  return seed % 2 ? corners : `<g transform="matrix(-1 0 0 1 320 0)">${corners}</g>`;
}

/** An outline with its inner areas in a second colour. */
const twoTone = (name, size, outline, inside) =>
  `<g fill="${outline}">${place(
    iconShapes(`${name}-duotone`).replaceAll('opacity="0.2"', `fill="${inside}"`),
    {
      x: 160 - size / 2,
      y: 90 - size / 2,
      scale: size / 256,
    },
  )}</g>`;

/**
 * The seed decides the pattern and the side of the badge, while the colours come from the skill;
 * covers of one skill can thus look related without being alike.
 */
function cover(seed, colours, subject, companion) {
  const { dark, main, light, accent } = colours;
  // The badge sits on the rim of the middle disc, 43 units from its centre, on the side away from
  // the upper stair. This goes by the same odd or even seed as the mirroring in `tiles`, so the
  // two must change together.
  const x = seed % 2 ? 203 : 117;
  // The larger disc leaves a rim of 3 units around the badge, which sets it off from the white
  // behind it.
  const badge = companion
    ? [disc(x, 52, 20, main), disc(x, 52, 17, dark), icon(`${companion}-fill`, x, 52, 19, accent)]
    : [];
  // The full disc under the faint one keeps the tiles from showing through. The white disc covers
  // all but a ring 7 units wide.
  const middle = [disc(160, 90, 60, main), faint(0.45, disc(160, 90, 60, light)), disc(160, 90, 53, WHITE)];
  // Order matters: the middle covers the inner ends of the stairs, and the badge comes last to lie
  // over the ring.
  const shapes = [
    ground(main),
    tiles(seed, colours),
    ...middle,
    twoTone(subject, 66, dark, accent),
    ...badge,
  ];
  return { size: [320, 180], density: 2.4, shapes };
}

/** By programme: the skill whose picture it wears. */
const programs = { 1: 14, 2: 13, 3: 16, 4: 17, 5: 18, 6: 22, 7: 20 };

/** A programme's card shows its picture whole, at 3 to 2. */
function programCover(skillId) {
  const skill = skills[skillId];
  // Without a companion there is no badge. The skill's id is the seed, as it is for the skill's
  // own cover, so both show the same tiles.
  const { density, shapes } = cover(skillId, skill, skill.symbol);
  // Takes 25 units off each side of the 320: the subject's centre moves from 160 to 135, the
  // middle of 270.
  return { size: [270, 180], density, shapes: [ground(skill.main), at(-25, 0, {}, ...shapes)] };
}

/**
 * Maps each picture's path to its drawing. A subject's place in the list is its seed, so an entry
 * put in between would change the pattern of all that follow; new ones belong at the end. Skill
 * ids arrive as strings and need `Number`, or `seed + n * 3` would join texts instead of adding.
 */
export const covers = Object.fromEntries([
  ...Object.entries(programs).map(([id, skillId]) => [`${FOLDER}/program-${id}.png`, programCover(skillId)]),
  ...Object.entries(skills).map(([id, skill]) => [
    `${FOLDER}/skill-${id}.png`,
    cover(Number(id), skill, skill.symbol),
  ]),
  ...Object.entries(subjects).map(([name, [skillId, ...icons]], index) => [
    `${FOLDER}/${name}.png`,
    cover(index, skills[skillId], ...icons),
  ]),
  ...collections.map(([skillId, ...icons], index) => [
    `../sandbox/assets/collections/images/${index + 1}.png`,
    cover(index + 3, skills[skillId], ...icons),
  ]),
]);
