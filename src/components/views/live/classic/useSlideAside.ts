import { useEffect, useState } from 'react';
import { Animated, useWindowDimensions } from 'react-native';

import { useNativeDriver } from '@/components/motion/viewAnimations';

/** The style of something that slides out to the right while it fades, and back. */
export function useSlideAside(isAside: boolean) {
  const { width } = useWindowDimensions();
  const [way] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const slide = Animated.timing(way, { toValue: isAside ? 1 : 0, duration: 1000, useNativeDriver });
    slide.start();
    return () => slide.stop();
  }, [isAside, way]);

  return {
    opacity: way.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }),
    transform: [{ translateX: way.interpolate({ inputRange: [0, 1], outputRange: [0, width] }) }],
  };
}
