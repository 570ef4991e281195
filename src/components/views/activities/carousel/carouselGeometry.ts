import {
  CarouselConstants,
  SCROLL_DIRECTION,
  type ScrollDirection,
} from '@/components/carousel/CarouselConstants';

const {
  CARD_VISIBILITY_AREA,
  DIFFERENCE_BETWEEN_CARDS,
  DIRECTION_OFFSET,
  FIRST_ITEM_PADDING,
  LAST_ITEM_PADDING,
} = CarouselConstants;

/** What shows above a card that has snapped: the edge of the one before, and the gap. */
export const ROOM_ABOVE_CARD = DIFFERENCE_BETWEEN_CARDS + CARD_VISIBILITY_AREA / 2;

export interface CarouselLayout {
  count: number;
  /** From one card to the next: card i snaps at i times this. */
  pitch: number;
  headerOffset: number;
  footerOffset: number;
}

/** In whole points, so that no rounding adds up over hundreds of cards. */
export const pitchFor = (height: number) =>
  Math.max(1, Math.floor(height) - CARD_VISIBILITY_AREA - DIFFERENCE_BETWEEN_CARDS);

/** The first card leaves room for the header, the last for the footer. */
export function cardFrame(index: number, { count, pitch, headerOffset, footerOffset }: CarouselLayout) {
  const isFirst = index === 0;
  const isLast = index === count - 1;
  const padding = isFirst || isLast ? FIRST_ITEM_PADDING : LAST_ITEM_PADDING;
  return {
    marginTop: isFirst ? headerOffset : DIFFERENCE_BETWEEN_CARDS,
    height: Math.max(0, pitch - padding - (isFirst ? headerOffset : 0) - (isLast ? footerOffset : 0)),
  };
}

export const existingCard = (index: number, count: number) => Math.max(0, Math.min(index, count - 1));

export const nearestCard = (offset: number, pitch: number, count: number) =>
  existingCard(Math.round(offset / pitch), count);

export interface Heading {
  direction: ScrollDirection;
  /** The offset at which it was decided. */
  since: number;
}

/** A finger's tremor is no change of direction. */
export function headingAt(offset: number, before: Heading): Heading {
  if (Math.abs(offset - before.since) <= DIRECTION_OFFSET) return before;
  return { direction: offset > before.since ? SCROLL_DIRECTION.DOWN : SCROLL_DIRECTION.UP, since: offset };
}
