import { useMemo, useState } from 'react';
import { Animated, PanResponder } from 'react-native';

import { useNativeDriver } from '@/components/motion/viewAnimations';
import { useLatestCallback } from '@/core/base/useLatestCallback';

/** More than a list needs to begin scrolling, so that a list inside the box wins. */
const START_DISTANCE = 12;
const CLOSING_DISTANCE = 80;
const CLOSING_SPEED = 0.8;

/** Lets a box follow the finger downwards: far or fast enough calls `onSwiped`, less springs back. */
export function useSwipeDown(isEnabled: boolean, onSwiped: () => void) {
  const [offset] = useState(() => new Animated.Value(0));
  const swiped = useLatestCallback(onSwiped);

  const { panHandlers } = useMemo(() => {
    const springBack = () => Animated.spring(offset, { toValue: 0, bounciness: 0, useNativeDriver }).start();
    return PanResponder.create({
      // A touch that nobody claims goes to the modal's root, and the box would not be asked again.
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponder: (_, { dx, dy }) => dy > START_DISTANCE && dy > Math.abs(dx),
      onShouldBlockNativeResponder: () => false,
      onPanResponderTerminationRequest: (_, { dy }) => dy <= 0,
      onPanResponderMove: (_, { dy }) => offset.setValue(Math.max(0, dy)),
      onPanResponderRelease: (_, { dy, vy }) => {
        if (dy > CLOSING_DISTANCE || (dy > START_DISTANCE && vy > CLOSING_SPEED)) swiped();
        else springBack();
      },
      onPanResponderTerminate: springBack,
    });
  }, [offset, swiped]);

  return { offset, panHandlers: isEnabled ? panHandlers : undefined };
}
