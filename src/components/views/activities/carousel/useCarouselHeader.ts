import { useCallback, useEffect, useRef, useState } from 'react';

import { SCROLL_DIRECTION } from '@/components/carousel/CarouselConstants';

import type { ScrollReport } from './VerticalCarousel';

const HIDE_DELAY_MS = 3000;

/** Over a carousel the header shows on the first card, and for a while after each step back. */
export function useCarouselHeader(currentIndex: number) {
  const [showHeader, setShowHeader] = useState(true);
  // Opening at a later card is a scroll too, but the learner should first see where they are.
  const isOpening = useRef(currentIndex > 0);

  useEffect(() => {
    if (currentIndex === 0 || !showHeader) return;
    const timer = setTimeout(() => setShowHeader(false), HIDE_DELAY_MS);
    return () => clearTimeout(timer);
  }, [currentIndex, showHeader]);

  const onScroll = useCallback(([offset, direction]: ScrollReport) => {
    if (isOpening.current) return void (isOpening.current = false);
    // At the very top there is no scrolling back that could bring it.
    setShowHeader(direction === SCROLL_DIRECTION.UP || offset < 1);
  }, []);

  return { showHeader, onScroll };
}
