import type { Point } from '@/illustrations/outlines';

import type { Pose } from './Person';

/** Upright and at ease on the floor at `feet`, 6.3 heads tall. Spread it, and add arms and a face. */
export function standing([x, floor]: Point, head: number, turn = 0): Pose {
  const at = (across: number, up: number): Point => [x + across * head, floor - up * head];
  const stance = 0.4 - 0.08 * Math.abs(turn);
  return {
    head,
    turn,
    neck: at(0, 5.08),
    hips: at(0, 3.18),
    legs: [
      { knee: at(-stance * 0.8 + turn * 0.1, 1.72), ankle: at(-stance, 0.27) },
      { knee: at(stance * 0.8 + turn * 0.1, 1.72), ankle: at(stance, 0.27) },
    ],
  };
}

/** Head and shoulders around the middle of the face; the canvas, a clip or a desk cuts off the rest. */
export const bust = ([x, y]: Point, head: number, turn = 0): Pose => ({
  head,
  turn,
  neck: [x, y + head * 0.67],
  hips: [x, y + head * 2.57],
});
