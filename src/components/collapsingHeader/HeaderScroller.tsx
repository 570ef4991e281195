/*
 * Ties a scroll view to the header around it. Each scroll event writes the content's vertical
 * position into the `offset` taken from the context, and the header's movement and fading are
 * interpolated from that one value. The content is padded by `height`, so it begins below the open
 * header.
 */
import { type Ref, useLayoutEffect, useMemo } from 'react';
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  type ScrollViewProps,
} from 'react-native';

import { useNativeDriver } from '@/components/motion/viewAnimations';
import { useLatestCallback } from '@/core/base/useLatestCallback';

import { useHeaderScroll } from './HeaderScroll';

/** The scroll view that moves a collapsing header: a page as it is, or a list's `renderScrollComponent`. */
export function HeaderScroller({
  onScroll,
  contentContainerStyle,
  ...props
}: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  const { offset, height } = useHeaderScroll();
  const listener = useLatestCallback((event: NativeSyntheticEvent<NativeScrollEvent>) => onScroll?.(event));
  const follow = useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
        useNativeDriver,
        listener,
      }),
    [offset, listener],
  );
  // A new scroll view begins at its top.
  useLayoutEffect(() => offset.setValue(0), [offset]);

  // `bounces` and the other props after the spread can't be overridden. `paddingTop` comes last,
  // so that a caller's content style can't take away the header's room.
  return (
    <Animated.ScrollView
      showsVerticalScrollIndicator={false}
      {...props}
      bounces={false}
      overScrollMode="never"
      scrollEventThrottle={16}
      contentContainerStyle={[{ flexGrow: 1 }, contentContainerStyle, { paddingTop: height }]}
      onScroll={follow}
    />
  );
}
