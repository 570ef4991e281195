/*
 * Builds a map pin, a compass and a success tick as Lottie sources in the theme's colours. Each
 * draws its parts round the origin, in groups with their own motion, and an outer group moves the
 * whole into place. Later groups lie in front, so the order of the arguments is the order of
 * depth. The pin and the compass end as they began and can loop; the tick plays out and then
 * rests.
 */
import { CurrentTheme } from '@/theme/CurrentTheme';

import {
  animation,
  box,
  circle,
  ellipse,
  fill,
  group,
  line,
  outline,
  over,
  type Point,
  sampled,
  stroke,
  times,
  trim,
} from './lottieShapes';

/** A pin that hovers over a folded map and sends rings across it. */
export function mapPin() {
  const { PRIMARYCOLOR, WHITE, GREY2, GREY5, BLACK1 } = CurrentTheme.Theme;
  // Two rises in a cycle: 0 at the start, half and end, 1 at the quarters between. Pin and shadow
  // share it, so the shadow is smallest, at 75%, just when the pin is highest.
  const hover = (share: number) => Math.sin(2 * Math.PI * share) ** 2;

  const map = group(
    {},
    group({}, outline([-110, -42], [110, -42], [150, 52], [-150, 52]), stroke(GREY2, 12), fill(GREY2)),
    group({}, outline([-37, -47], [37, -47], [52, 57], [-52, 57]), stroke(GREY5, 2), fill(GREY5)),
    group(
      {},
      line([-136, 26], [-60, 18], [20, -18], [118, -24]),
      line([-78, -44], [-60, 18], [-84, 54]),
      line([20, -18], [84, 22], [96, 54]),
      stroke(WHITE, 5),
    ),
  );
  const rings = times(4, (index) => {
    // The rings start at 0, 1.05, 2.1 and 3.15 s and last 1.8, so the last is gone at 4.95, before
    // the cycle ends.
    const start = index * 1.05;
    return group(
      {
        scale: over([start, 10], [start + 1.8, 100]),
        opacity: over([start, 0], [start + 0.1, 45], [start + 1.8, 0]),
      },
      ellipse([200, 72]),
      fill(PRIMARYCOLOR),
    );
  });
  const shadow = group(
    { opacity: 18, scale: sampled(5, 40, (share) => 100 - 25 * hover(share)) },
    ellipse([36, 12]),
    fill(BLACK1),
  );
  // The pin's tip is the group's origin, so it hovers from 2 to 18 above the centre of the rings.
  const pin = group(
    { at: sampled<Point>(5, 40, (share) => [0, -2 - 16 * hover(share)]) },
    group(
      {},
      outline(
        [0, 0, [12, -16], [-12, -16]],
        [-42, -74, [0, 26], [0, -23]],
        [0, -116, [-23, 0], [23, 0]],
        [42, -74, [0, -23], [0, 26]],
      ),
      fill(PRIMARYCOLOR),
    ),
    group({}, circle(34, [0, -74]), fill(WHITE)),
  );
  return animation([400, 300], 5, group({ at: [200, 190] }, map, ...rings, shadow, pin));
}

/** A compass whose needle looks around, circled by things to find. */
export function compass() {
  const { PRIMARYCOLOR, ACCENTCOLOR, WHITE, GREY10, WARNING2 } = CurrentTheme.Theme;
  const marks = times(8, (index) =>
    group({ turn: index * 45 }, box([3, index % 2 ? 4 : 8], 1.5, [0, -41]), fill(GREY10)),
  );
  // The needle swings too far and settles, as from -50 back to -38. The end, 400, is the starting
  // 40 plus a full turn, so the loop shows no jump.
  const needle = group(
    {
      turn: over(
        [0, 40],
        [1.6, -50],
        [2.4, -38],
        [4.2, 150],
        [5, 136],
        [7, 290],
        [7.8, 278],
        [9.3, 408],
        [10, 400],
      ),
    },
    group({}, outline([-10, 0], [0, 34], [10, 0]), fill(ACCENTCOLOR)),
    group({}, outline([-10, 0], [0, -34], [10, 0]), fill(PRIMARYCOLOR)),
    group({}, circle(8), fill(WHITE)),
  );
  // A distance of 84 sets them on the faint ring of diameter 168.
  const finds = group(
    { turn: over([0, 0, 'linear'], [10, 360]) },
    ...[PRIMARYCOLOR, WARNING2, ACCENTCOLOR].map((color, index) =>
      group({ turn: index * 125 }, circle(15 - index * 2, [0, -84]), fill(color)),
    ),
  );
  return animation(
    [200, 200],
    10,
    group(
      { at: [100, 100] },
      group({ opacity: 10 }, circle(140), fill(PRIMARYCOLOR)),
      group({ opacity: 25 }, circle(168), stroke(PRIMARYCOLOR, 1.5)),
      group({}, circle(106), stroke(PRIMARYCOLOR, 7), fill(WHITE)),
      ...marks,
      needle,
      finds,
    ),
  );
}

/** A green disc that springs up and is ticked. */
export function successTick() {
  const { SUCCESS, WHITE } = CurrentTheme.Theme;
  // The outer group turns and the inner one moves, so one upward path leads each spark outwards in
  // its own direction, from 56, the edge of the disc.
  const sparks = times(8, (index) =>
    group(
      { turn: index * 45, opacity: over([0.45, 0], [0.55, 100], [0.9, 100], [1.4, 0]) },
      group(
        { at: over<Point>([0.45, [0, -56], 'slowing'], [1.4, [0, -90]]) },
        box([4, index % 2 ? 6 : 11], 2),
        fill(SUCCESS),
      ),
    ),
  );
  // The disc swells to 110% at 0.4 s, when the tick begins, and settles at 0.6, while the sparks
  // come out from behind it.
  return animation(
    [200, 200],
    3,
    group(
      { at: [100, 100] },
      group({ opacity: 12, scale: over([0.2, 0, 'slowing'], [1, 100]) }, circle(148), fill(SUCCESS)),
      ...sparks,
      group({ scale: over([0, 0, 'slowing'], [0.4, 110], [0.6, 100]) }, circle(112), fill(SUCCESS)),
      group({}, line([-24, 2], [-7, 19], [25, -16]), trim(over([0.4, 0], [0.8, 100])), stroke(WHITE, 10)),
    ),
  );
}
