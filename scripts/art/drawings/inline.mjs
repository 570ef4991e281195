// Bitmaps inside the app's drawings. Each becomes src/illustrations/bitmaps/NAME.json, which holds its data URI.
import { rocket } from './rocket.mjs';
import { AMBER, area, CORAL, disc, HAZE, LILAC, line, sparkle, TEAL, VIOLET, WHITE } from './shapes.mjs';

const TEAL_SHADE = '#27a397';

const tree = (x, y, radius) =>
  line(`M${x} ${y}v${-2 * radius}`, VIOLET, 1.6) +
  disc(x, y - 2 * radius, radius, TEAL_SHADE) +
  disc(x - radius * 0.15, y - 2.15 * radius, radius * 0.8, TEAL);

export const inline = {
  // It is shown at two thirds of its size, so this is three pixels a point.
  'leaderboardRocket.json': { size: [171, 197], density: 2, shapes: rocket },
  'sparkle.json': {
    size: [72, 72],
    density: 1,
    shapes: [
      sparkle(43, 37, 26, '#f0a22e'),
      sparkle(42, 36, 24.5, AMBER),
      sparkle(17, 16, 12, AMBER),
      sparkle(19, 58, 9, '#f0a22e'),
    ],
  },
  // A road winds from a pin to the flag on a hill.
  'startNewJourney.json': {
    size: [153, 74],
    shapes: [
      area('M14 72C6 40 30 10 66 8C104 6 146 24 138 72Z', HAZE),
      disc(68, 22, 7, AMBER),
      line('M72 29h12M118 27h13', WHITE, 5),
      area('M34 70Q50 36 64 40Q74 43 90 70Z', '#d9d6f4'),
      area('M56 71C72 58 84 24 101 24C116 24 124 56 140 71Z', LILAC),
      area('M101 24C116 24 124 56 140 71H126C117 56 113 28 101 24Z', '#a29ddd'),
      area(
        'M28 71C54 60 96 62 97 55C98 50 84 50 86 43C88 37 101 36 100 26H102C105 38 92 40 93 44C94 47 111 47 110 56C109 66 86 66 74 71Z',
        VIOLET,
      ),
      line('M57 69C76 63 102 64 103.5 56C104 50 90 49 89.5 44', WHITE, 1, '3 4'),
      line('M101 26V4', VIOLET, 1.8),
      area('M102.5 4.5H118L114 9.5L118 14.5H102.5Z', CORAL, 0.6),
      tree(129, 71, 6),
      tree(19, 71, 4.5),
      area('M42 67C36 59 32 54 32 48a10 10 0 0 1 20 0C52 54 48 59 42 67Z', '#dc5c69'),
      area('M42 67C36 59 32 54 32 48a8.8 9.5 0 0 1 17.6-1C50 54 47 59 42 67Z', CORAL),
      disc(41.5, 48, 4, WHITE),
      line('M8 71.6H144', VIOLET, 2),
      sparkle(32, 17, 4.5, AMBER),
    ],
  },
};
