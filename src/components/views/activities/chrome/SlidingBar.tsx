import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

import { CarouselConstants } from '@/components/carousel/CarouselConstants';
import { runTiming } from '@/components/views/activities/carousel/runTiming';
import { inert } from '@/platform/focus/inert';

interface Props {
  show: boolean;
  /** How far down it stands while hidden. */
  hiddenAt: number;
  style: StyleProp<ViewStyle>;
  testID: string;
  children: ReactNode;
}

const slideIn = Easing.bezier(0, 0.55, 0.45, 1);
const slideOut = Easing.bezier(0.55, 0, 1, 0.45);

/** A bar that slides over the screen's edge, where nobody can reach it. */
export function SlidingBar({ show, hiddenAt, style, testID, children }: Props) {
  const place = show ? 0 : hiddenAt;
  const [offset] = useState(() => new Animated.Value(place));

  useEffect(() => {
    runTiming(offset, place, CarouselConstants.ANIMATION_DURATION, place === 0 ? slideIn : slideOut);
    return () => offset.stopAnimation();
  }, [offset, place]);

  return (
    <Animated.View
      {...(!show && inert(true))}
      testID={testID}
      style={[style, { transform: [{ translateY: offset }] }]}
    >
      {children}
    </Animated.View>
  );
}
