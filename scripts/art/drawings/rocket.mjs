// The leaderboard header's rocket. It climbs along the slanted band that the header lays behind it.
import {
  AMBER,
  area,
  at,
  CORAL,
  disc,
  faint,
  HAZE,
  LILAC,
  line,
  sparkle,
  TEAL,
  VIOLET,
  WHITE,
} from './shapes.mjs';

const CORAL_SHADE = '#dc5c69';
const GOLD_SHADE = '#f0a22e';
const PALE_GOLD = '#ffe9a8';
/**
 * The points lie about 10 from (0, 0), so the scale alone sets the size: 0.8 gives a star of
 * radius 8.
 */
const STAR = 'M0-10L2.8-3.9L9.5-3.1L4.6 1.5L5.9 8.1L0 4.8L-5.9 8.1L-4.6 1.5L-9.5-3.1L-2.8-3.9Z';

/**
 * The shade disc is shifted by (1, 1) and shows as a rim at the lower right. The rim turns with
 * the coin.
 */
const coin = (x, y, scale, turn) =>
  at(
    x,
    y,
    { scale, turn },
    disc(1, 1, 14, GOLD_SHADE),
    disc(0, 0, 13.4, AMBER),
    at(0, 0.4, { scale: 0.8 }, area(STAR, PALE_GOLD, 0.8)),
  );

/**
 * The rocket is drawn upright and then turned by 35 as one group, which takes its nose from (0,
 * -72) to about (141, 15). Hull and nose cone are each painted twice: the narrower light shape
 * shares the left edge, leaving a darker strip on the right.
 */
export const rocket = [
  at(
    100,
    74,
    { turn: 35 },
    faint(0.35, line('M-30 72v22M30 70v14', WHITE, 2.5)),
    area('M-12 52C-22 72-10 96 0 112C10 96 22 72 12 52Z', AMBER),
    area('M-6 52C-12 66-5 78 0 88C5 78 12 66 6 52Z', PALE_GOLD),
    area('M-14 42h28l-3 11h-22Z', VIOLET, 1),
    area('M-22 8C-38 20-42 38-40 58L-17 40Z', CORAL, 1.5),
    area('M22 8C38 20 42 38 40 58L17 40Z', CORAL_SHADE, 1.5),
    area('M0-72C30-46 32 4 18 44H-18C-32 4-30-46 0-72Z', LILAC),
    area('M0-72C20-44 22 4 10 44H-18C-32 4-30-46 0-72Z', HAZE),
    area('M0-72Q14-60 20.2-41Q0-34-20.2-41Q-14-60 0-72Z', CORAL_SHADE, 0.6),
    area('M0-72Q10-58 13.8-39.2Q-4-35.4-20.2-41Q-14-60 0-72Z', CORAL, 0.6),
    disc(-1, -12, 14, VIOLET),
    disc(-1, -12, 10.5, TEAL),
    at(-1, -11.6, { scale: 0.7 }, area(STAR, WHITE, 0.6)),
    line('M-1 24v32', CORAL, 5),
  ),
  coin(38, 42, 1, -15),
  coin(144, 138, 1.1, 15),
  coin(104, 170, 0.75, -10),
  sparkle(72, 18, 7, PALE_GOLD),
  sparkle(156, 84, 6, PALE_GOLD),
  sparkle(16, 84, 5, PALE_GOLD),
];
