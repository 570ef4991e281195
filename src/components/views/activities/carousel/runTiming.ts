import { Animated, Easing, type EasingFunction } from 'react-native';

import { useNativeDriver } from '@/components/motion/viewAnimations';

/** Moves a value from where it is to `dest`, on the display's side. A new run takes over from the one before. */
export const runTiming = (
  value: Animated.Value,
  dest: number,
  duration: number,
  easing: EasingFunction = Easing.linear,
) => Animated.timing(value, { toValue: dest, duration, easing, useNativeDriver }).start();
