import { useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

import { useLatestCallback } from '@/core/base/useLatestCallback';
import { isRTL } from '@/platform/direction/direction';
import { rightToLeftScrollX } from '@/platform/direction/sideways';

export interface PagingOptions {
  initialIndex?: number;
  /** The caller says which page is current, and the strip goes there. It hears of swipes alone. */
  index?: number;
  /** On unless told otherwise. */
  swipes?: boolean;
  /** The pages lie one below the other. */
  vertical?: boolean;
  onIndexChange?: (index: number) => void;
}

/**
 * Follows and steers a strip of pages of one length. A strip that loops has a copy of the last page before the
 * first, at place -1, and of the first after the last; from a copy it jumps, unseen, to the page itself.
 */
export function usePaging(count: number, pageLength: number, loops: boolean, options: PagingOptions) {
  const { index: wanted, initialIndex = 0, swipes = true, vertical, onIndexChange } = options;
  const axis = vertical ? 'y' : 'x';
  const strip = useRef<ScrollView>(null);
  const [reached, setReached] = useState(wanted ?? initialIndex);
  const index = Math.max(0, Math.min(wanted ?? reached, count - 1));
  const copiesAtEachEnd = loops ? 1 : 0;
  const stripLength = (count + 2 * copiesAtEachEnd) * pageLength;
  const placedForLength = useRef(0);
  /** While the strip is on its way to the caller's page: how far it still has to go. */
  const wayLeft = useRef<number>(undefined);

  /** From the distance in reading direction to the platform's `x`, and back. */
  const turned = (length: number) =>
    isRTL() && !vertical ? rightToLeftScrollX(length, stripLength - pageLength) : length;

  const goTo = useLatestCallback((place: number, animated: boolean) =>
    strip.current?.scrollTo({ [axis]: turned((place + copiesAtEachEnd) * pageLength), animated }),
  );

  const follow = useLatestCallback(() => {
    if (index === reached) return;
    wayLeft.current = Infinity;
    setReached(index);
    // A longer way would only rush past pages that aren't built.
    goTo(index, Math.abs(index - reached) === 1);
  });
  useEffect(() => {
    if (wanted !== undefined) follow();
  }, [wanted, follow]);

  /** Until it is nearly there, or a finger has turned it round. */
  function isOnItsWay(distance: number) {
    const way = Math.abs(distance - index * pageLength);
    const goesOn = wayLeft.current !== undefined && way <= wayLeft.current && way >= pageLength / 2;
    wayLeft.current = goesOn ? way : undefined;
    return goesOn;
  }

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    // At the start and while the device turns, the offset says nothing about the learner's page.
    if (placedForLength.current !== stripLength) return;
    const distance = turned(nativeEvent.contentOffset[axis]) - copiesAtEachEnd * pageLength;
    if (wanted !== undefined && (!swipes || isOnItsWay(distance))) return;
    const place = Math.round(distance / pageLength);
    const page = loops ? (place + count) % count : Math.max(0, Math.min(place, count - 1));
    if (loops && isAtAnEnd(nativeEvent)) goTo(page, false);
    if (page === reached) return;
    setReached(page);
    onIndexChange?.(page);
  }

  function onContentSizeChange() {
    placedForLength.current = stripLength;
    goTo(index, false);
  }

  return {
    index,
    goTo,
    stripProps: { ref: strip, scrollEnabled: swipes, onScroll, onContentSizeChange, scrollEventThrottle: 16 },
  };
}

/** By the strip's own measures, since phones round each page to whole pixels. */
function isAtAnEnd({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) {
  const x = Math.abs(contentOffset.x);
  return x < 1 || x > contentSize.width - layoutMeasurement.width - 1;
}
