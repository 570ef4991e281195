import { useRef, useState } from 'react';
import {
  Animated,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
} from 'react-native';

import { isRTL } from '@/platform/direction/direction';
import { rightToLeftScrollX } from '@/platform/direction/sideways';

/** A strip that scrolls sideways, and what follows it on its way. */
export function useStrip() {
  const strip = useRef<ScrollView>(null);
  const width = useRef({ content: 0, frame: 0 });
  const [distance] = useState(() => new Animated.Value(0));
  const [isAtStart, setIsAtStart] = useState(true);

  /** From the distance to the toolkit's offset, and back. */
  const turned = (x: number) =>
    isRTL() ? rightToLeftScrollX(x, Math.max(0, width.current.content - width.current.frame)) : x;

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    width.current = { content: nativeEvent.contentSize.width, frame: nativeEvent.layoutMeasurement.width };
    const x = turned(nativeEvent.contentOffset.x);
    distance.setValue(x);
    setIsAtStart(x < 40);
  }

  return {
    stripProps: {
      ref: strip,
      horizontal: true,
      bounces: false,
      overScrollMode: 'never',
      showsHorizontalScrollIndicator: false,
      scrollEventThrottle: 16,
      onScroll,
      onContentSizeChange: (content: number) => void (width.current.content = content),
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => void (width.current.frame = nativeEvent.layout.width),
    } as const,
    isAtStart,
    /** Goes from the first to the second value while the strip leaves its start by `over`. */
    following: (over: number, outputRange: [number, number]) =>
      distance.interpolate({ inputRange: [0, over], outputRange, extrapolate: 'clamp' }),
    scrollTo: (x: number) => strip.current?.scrollTo({ x: turned(x) }),
  };
}

export type Strip = ReturnType<typeof useStrip>;
