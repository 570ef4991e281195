/** Left and right are those of a left-to-right layout; in a right-to-left one the row mirrors them. */
export const SwipeableRowConstants = {
  ACTION: { CLOSELEFT: -2, CLOSERIGHT: 2, OPENLEFT: 1, OPENRIGHT: -1 },
  DIRECTION: { LEFT: -1, RIGHT: 1 },
  STATE: { CLOSED: 0, LEFTOPEN: -1, RIGHTOPEN: 1 },
} as const;

const { ACTION, DIRECTION, STATE } = SwipeableRowConstants;

export type SwipeState = (typeof STATE)[keyof typeof STATE];
export type PanelWidths = { left: number; right: number };

/** One gesture: it opens or closes one panel, chosen by the way it set out. */
export interface Swipe {
  side: keyof PanelWidths;
  opens: boolean;
  direction: number;
}

const swipes: Record<number, Omit<Swipe, 'direction'>> = {
  [ACTION.OPENLEFT]: { side: 'left', opens: true },
  [ACTION.CLOSELEFT]: { side: 'left', opens: false },
  [ACTION.OPENRIGHT]: { side: 'right', opens: true },
  [ACTION.CLOSERIGHT]: { side: 'right', opens: false },
};

/** Mostly vertical drags are the list's. */
export const isSwipe = (dx: number, dy: number, threshold: number) =>
  Math.abs(dx) >= threshold && Math.abs(dx) >= Math.abs(dy);

/** Nothing for a drag towards the side that is open already. */
export function beginSwipe(state: SwipeState, distance: number): Swipe | undefined {
  const direction = distance > 0 ? DIRECTION.RIGHT : DIRECTION.LEFT;
  const swipe = swipes[direction + state];
  return swipe && { ...swipe, direction };
}

/** How far the foreground lies to the right of its place, in a state of rest. */
export function restingOffset(state: SwipeState, widths: PanelWidths) {
  if (state === STATE.CLOSED) return 0;
  return state === STATE.LEFTOPEN ? widths.left : -widths.right;
}

/** The foreground follows the finger, between shut and the panel's width. */
export function draggedOffset({ side, opens }: Swipe, distance: number, widths: PanelWidths) {
  const sign = side === 'left' ? 1 : -1;
  const uncovered = (opens ? 0 : widths[side]) + sign * distance;
  return sign * Math.min(Math.max(uncovered, 0), widths[side]);
}

/** A swipe that went far enough its own way succeeds; any other springs back. */
export function stateAfter(
  { side, opens, direction }: Swipe,
  distance: number,
  widths: PanelWidths,
  percentages: { open: number; close: number },
): SwipeState {
  const threshold = (widths[side] * (opens ? percentages.open : percentages.close)) / 100;
  const succeeds = threshold > 0 && distance * direction > threshold;
  if (succeeds !== opens) return STATE.CLOSED;
  return side === 'left' ? STATE.LEFTOPEN : STATE.RIGHTOPEN;
}
