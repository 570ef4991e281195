import { CurrentTheme } from '@/theme/CurrentTheme';

import { animation, circle, fill, group, over, stroke, times, trim } from './lottieShapes';

/** Clear of the logo in the middle of the picture `LoginSplashAnimated`, which is as high as this canvas. */
const RING = 236;

/** A progress ring closes around the picture's logo, and spreads in ripples like those in its corners. */
export function splash() {
  const { PRIMARYCOLOR, ACCENTCOLOR } = CurrentTheme.Theme;
  const [starts, closes] = [0.2, 1.8];

  const ripples = times(3, (index) => {
    const start = closes - 0.15 + index * 0.12;
    const width = 20;
    const scale = over([start, 90, 'slowing'], [start + 1, 100]);
    const opacity = over([start, 0], [start + 0.4, 12 - index * 4]);
    return group({ scale, opacity }, circle(RING + width * (2 * index + 1)), stroke(PRIMARYCOLOR, width));
  });
  const track = group({ opacity: over([0, 0], [0.4, 10]) }, circle(RING), stroke(PRIMARYCOLOR, 4));
  const progress = group({}, circle(RING), trim(over([starts, 0], [closes, 100])), stroke(PRIMARYCOLOR, 4));
  const learner = group(
    { turn: over([starts, 0], [closes, 360]) },
    group(
      {
        at: [0, -RING / 2],
        scale: over([0, 0], [0.3, 100], [closes, 100], [closes + 0.15, 140], [closes + 0.5, 0]),
      },
      circle(14),
      fill(ACCENTCOLOR),
    ),
  );

  return animation([420, 840], 3, group({ at: [210, 420] }, ...ripples, track, progress, learner));
}
