/*
 * Draws two confetti animations of five seconds as Lottie sources, one thrown up and one falling
 * in a loop. Both take their shapes from `scrap`, their turning from `spin` and their places from
 * `scatter`, so apart from the theme's colours a scrap's look and course depend on its index
 * alone.
 */
import { CurrentTheme } from '@/theme/CurrentTheme';

import { animation, box, circle, fill, group, over, type Point, sampled, times } from './lottieShapes';

const SECONDS = 5;

/** From 0 to 1, evenly scattered, and the same at every run. */
const scatter = (index: number, trait: number) => ((index + 1) * Math.sqrt(trait)) % 1;

function scrap(index: number) {
  const { PRIMARYCOLOR, WARNING2, SUCCESS, HYPERLINK, ORANGE, PURPLE } = CurrentTheme.Theme;
  const colors = [PRIMARYCOLOR, WARNING2, HYPERLINK, ORANGE, SUCCESS, PURPLE, WARNING2];
  // Three to six flutters, with the height swapping between 6 and 2 at each key. The even number
  // of steps ends it at 6, as it began: index 0 gives 6, 2, 6, 2, 6, 2, 6.
  const flutters = 3 + (index % 4);
  const fluttering = sampled<Point>(SECONDS, flutters * 2, (share) => [
    10,
    Math.round(share * flutters * 2) % 2 ? 2 : 6,
  ]);
  return [index % 4 ? box(fluttering, 1) : circle(6), fill(colors[index % colors.length] ?? PRIMARYCOLOR)];
}

/**
 * Two whole turns, one way for odd indexes and the other for even, so the last angle looks like
 * the first.
 */
const spin = (index: number) =>
  over([0, index * 47, 'linear'], [SECONDS, index * 47 + (index % 2 ? 720 : -720)]);

/** Thrown up from the middle, sinking and fading. */
export function confettiBurst() {
  const scraps = times(64, (index) => {
    const spread = (scatter(index, 2) - 0.5) * 380;
    const lift = 90 + scatter(index, 3) * 190;
    const weight = 170 + scatter(index, 7) * 130;
    const at = sampled<Point>(SECONDS, 40, (share) => {
      // The throw is soon spent: after half a second, a tenth of the time, about 75% of it is
      // done, and the sinking by `weight * share` takes over.
      const thrown = 1 - Math.exp(-14 * share);
      return [200 + spread * thrown + 8 * Math.sin(share * 14 + index), 260 - lift * thrown + weight * share];
    });
    return group(
      { at, turn: spin(index), opacity: over([0, 0], [0.1, 100], [3.6, 100], [4.9, 0]) },
      ...scrap(index),
    );
  });
  return animation([400, 400], SECONDS, ...scraps);
}

/** Falls without a seam: a scrap that leaves at the bottom comes in again at the top. */
export function confettiRain() {
  const scraps = times(36, (index) => {
    const x = scatter(index, 2) * 400;
    const leaves = (0.02 + 0.96 * scatter(index, 3)) * SECONDS;
    // Placed so that a fall of 220 in five seconds reaches 210 just at `leaves`. A scrap that
    // leaves at 2.5 s starts at 100, drops to 210, jumps to -10 and is back at 100 at the end.
    const first: Point = [x, 210 - (220 * leaves) / SECONDS];
    const at = over<Point>(
      [0, first, 'linear'],
      [leaves, [x + 12, 210], 'linear'],
      [leaves + 0.0001, [x - 12, -10], 'linear'],
      [SECONDS, first],
    );
    return group({ at, turn: spin(index) }, ...scrap(index));
  });
  return animation([400, 200], SECONDS, ...scraps);
}
