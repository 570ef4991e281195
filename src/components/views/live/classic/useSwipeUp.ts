import { useMemo } from 'react';
import { PanResponder } from 'react-native';

import { useLatestCallback } from '@/core/base/useLatestCallback';

/** A finger that moves less than this is tapping. */
const SLACK = 12;

/** The handlers of a view that is swiped up on. */
export function useSwipeUp(onSwipe: () => void) {
  const swipe = useLatestCallback(onSwipe);
  return useMemo(
    () =>
      PanResponder.create({
        onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => dy < -SLACK && Math.abs(dy) > Math.abs(dx),
        onPanResponderGrant: swipe,
      }).panHandlers,
    [swipe],
  );
}
