/*
 * Draws two recording animations, a row of bars and a dot with rings, as Lottie sources that loop
 * without a visible jump.
 */
import { CurrentTheme } from '@/theme/CurrentTheme';

import { animation, box, circle, fill, group, over, type Point, sampled, times } from './lottieShapes';

/** A strip of bars that swell like a voice. */
export function voiceBars() {
  const bars = times(11, (index) => {
    // Tallest in the middle: the reach is 22 at index 5 and about 5.7 at either end, so a bar is
    // at most 27 high and fits the strip of 30.
    const reach = 22 * Math.sin((Math.PI * (index + 1)) / 12);
    const size = sampled<Point>(1.2, 24, (share) => [
      4,
      5 + reach * Math.sin(2 * Math.PI * share + index * 1.1) ** 2,
    ]);
    return group({ at: [10 + index * 8, 15] }, box(size, 2), fill(CurrentTheme.Theme.PRIMARYCOLOR));
  });
  return animation([100, 30], 1.2, ...bars);
}

/** A red dot that sends out rings. */
export function recordingDot() {
  const red = fill(CurrentTheme.Theme.ALERT);
  // A ring starts about 35 across, hidden behind the dot of 36, and the one that starts at 0.4
  // fades out at 1.6, just as the loop ends.
  const ring = (start: number) =>
    group(
      {
        scale: over([start, 36, 'slowing'], [start + 1.2, 100]),
        opacity: over([start, 40], [start + 1.2, 0]),
      },
      circle(96),
      red,
    );
  const dot = group({ scale: over([0, 100], [0.8, 112], [1.6, 100]) }, circle(36), red);
  return animation([100, 100], 1.6, group({ at: [50, 50] }, ring(0), ring(0.4), dot));
}
