export type Placement = 'top' | 'bottom';

export interface Size {
  width: number;
  height: number;
}

/** A place in the window; `start` counts from the side where reading begins. */
export interface Frame extends Size {
  start: number;
  top: number;
}

export const WINDOW_MARGIN = 8;
/** From the anchor to the bubble: the arrow, and some air. */
const GAP = 10;
/** Keeps the arrow off the bubble's round corners. */
const ARROW_INSET = 14;

const clamp = (value: number, least: number, most: number) => Math.max(least, Math.min(value, most));

/** Centres a bubble on its anchor, inside the window. It changes sides where the wanted one has no room. */
export function placeTooltip(anchor: Frame, bubble: Size, area: Size, wanted: Placement) {
  const tops = { top: anchor.top - GAP - bubble.height, bottom: anchor.top + anchor.height + GAP };
  const fits = (side: Placement) =>
    tops[side] >= WINDOW_MARGIN && tops[side] + bubble.height <= area.height - WINDOW_MARGIN;
  const other = wanted === 'top' ? 'bottom' : 'top';
  const side = !fits(wanted) && fits(other) ? other : wanted;

  const centre = anchor.start + anchor.width / 2;
  const start = clamp(centre - bubble.width / 2, WINDOW_MARGIN, area.width - WINDOW_MARGIN - bubble.width);

  return {
    side,
    start,
    top: tops[side],
    arrowAt: clamp(centre - start, ARROW_INSET, bubble.width - ARROW_INSET),
  };
}
