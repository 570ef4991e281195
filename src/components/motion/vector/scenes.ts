import { CurrentTheme } from '@/theme/CurrentTheme';

import {
  animation,
  box,
  circle,
  fill,
  group,
  line,
  outline,
  over,
  type Point,
  sampled,
  stroke,
  times,
} from './lottieShapes';

/** A lens that wanders over a page of results. */
export function wanderingLens() {
  const { PRIMARYCOLOR, ACCENTCOLOR, WHITE, GREY5, WARNING2 } = CurrentTheme.Theme;
  const rows = [PRIMARYCOLOR, WARNING2, ACCENTCOLOR].map((color, index) =>
    group(
      { at: [0, (index - 1) * 34] },
      group({ opacity: 70 }, box([22, 22], 5, [-28, 0]), fill(color)),
      group({}, box([48, 6], 3, [15, -5]), box([32, 6], 3, [7, 6]), fill(GREY5)),
    ),
  );
  const lens = group(
    {
      at: sampled<Point>(2.4, 36, (share) => [
        4 + 22 * Math.cos(2 * Math.PI * share),
        28 * Math.sin(2 * Math.PI * share),
      ]),
    },
    group({}, line([20, 20], [40, 40]), stroke(ACCENTCOLOR, 10)),
    group({ opacity: 55 }, circle(52), fill(WHITE)),
    group({}, circle(52), stroke(PRIMARYCOLOR, 7)),
  );
  return animation(
    [210, 214],
    2.4,
    group(
      { at: [105, 107] },
      group({ opacity: 10 }, circle(190), fill(PRIMARYCOLOR)),
      group({}, box([106, 128], 10), stroke(GREY5, 2), fill(WHITE)),
      ...rows,
      lens,
    ),
  );
}

const star = (radius: number) =>
  outline(
    ...times<Point>(10, (index) => {
      const reach = index % 2 ? radius * 0.48 : radius;
      const angle = (index * Math.PI) / 5;
      return [reach * Math.sin(angle), -reach * Math.cos(angle)];
    }),
  );

const beat = (start: number) => over([start, 100], [start + 0.25, 130], [start + 0.5, 100]);

/** Two speech bubbles: one gives stars, the other is being written. */
export function speechBubbles() {
  const { PRIMARYCOLOR, ACCENTCOLOR, WHITE, WARNING2 } = CurrentTheme.Theme;
  const rating = group(
    { at: over<Point>([0, [-14, -24]], [1.5, [-14, -29]], [3, [-14, -24]]) },
    group({}, outline([-42, 20], [-42, 44], [-14, 20]), fill(PRIMARYCOLOR)),
    group({}, box([128, 60], 16), fill(PRIMARYCOLOR)),
    ...times(3, (index) =>
      group({ at: [(index - 1) * 36, 1], scale: beat(0.2 + index * 0.25) }, star(13), fill(WARNING2)),
    ),
  );
  const reply = group(
    { at: over<Point>([0, [36, 30]], [1.5, [36, 34]], [3, [36, 30]]) },
    group({}, outline([26, 12], [26, 32], [4, 12]), fill(ACCENTCOLOR)),
    group({}, box([82, 40], 14), fill(ACCENTCOLOR)),
    ...times(3, (index) =>
      group({ at: [(index - 1) * 18, 0], scale: beat(1.6 + index * 0.2) }, circle(9), fill(WHITE)),
    ),
  );
  const ground = group({ opacity: 10 }, circle(164), fill(PRIMARYCOLOR));
  return animation([230, 180], 3, group({ at: [115, 90] }, ground, rating, reply));
}

/** A star that swells now and then. */
export function twinklingStar() {
  const shine = group({ at: [50, 53], scale: beat(0.5) }, star(36), fill(CurrentTheme.Theme.WARNING2));
  return animation([100, 100], 2, shine);
}
