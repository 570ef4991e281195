import { SCROLL_DIRECTION } from '@/components/carousel/CarouselConstants';

/** A finger at rest moves the page about this much. */
const TREMBLE = 20;

export function findDirectionOfSwipe(offset: number, previousOffset: number) {
  if (Math.abs(offset - previousOffset) <= TREMBLE) return SCROLL_DIRECTION.UN_DETERMINED;
  return offset > previousOffset ? SCROLL_DIRECTION.DOWN : SCROLL_DIRECTION.UP;
}
