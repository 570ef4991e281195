import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

import { useLatestCallback } from '@/core/base/useLatestCallback';
import { isRTL } from '@/platform/direction/direction';
import { rightToLeftScrollX } from '@/platform/direction/sideways';

/**
 * Follows and steers a strip of pages of one width. A strip that loops has a copy of the last page before the
 * first, at place -1, and of the first after the last; from a copy it jumps, unseen, to the page itself.
 */
export function usePaging(count: number, width: number, loops: boolean, onChange?: (index: number) => void) {
  const strip = useRef<ScrollView>(null);
  const [reached, setReached] = useState(0);
  const index = Math.max(0, Math.min(reached, count - 1));
  const copiesAtEachEnd = loops ? 1 : 0;
  const stripWidth = (count + 2 * copiesAtEachEnd) * width;
  const placedForWidth = useRef(0);

  /** From the distance in reading direction to the platform's `x`, and back. */
  const turned = (length: number) => (isRTL() ? rightToLeftScrollX(length, stripWidth - width) : length);

  const goTo = useLatestCallback((place: number, animated: boolean) =>
    strip.current?.scrollTo({ x: turned((place + copiesAtEachEnd) * width), animated }),
  );

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    // At the start and while the device turns, the offset says nothing about the learner's page.
    if (placedForWidth.current !== stripWidth) return;
    const distance = turned(nativeEvent.contentOffset.x) - copiesAtEachEnd * width;
    const place = Math.round(distance / width);
    const page = loops ? (place + count) % count : Math.max(0, Math.min(place, count - 1));
    if (loops && isAtAnEnd(nativeEvent)) goTo(page, false);
    if (page === reached) return;
    setReached(page);
    onChange?.(page);
  }

  function onContentSizeChange() {
    placedForWidth.current = stripWidth;
    goTo(index, false);
  }

  return { index, goTo, stripProps: { ref: strip, onScroll, onContentSizeChange, scrollEventThrottle: 16 } };
}

/** By the strip's own measures, since phones round each page to whole pixels. */
function isAtAnEnd({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) {
  const x = Math.abs(contentOffset.x);
  return x < 1 || x > contentSize.width - layoutMeasurement.width - 1;
}
