import { useMemo } from 'react';
import { PanResponder } from 'react-native';

import { useLatestCallback } from '@/core/base/useLatestCallback';
import { isRTL } from '@/platform/direction/direction';

interface Swipes {
  /** To the next page: leftwards, but in a language that is read from the right. */
  onForward: () => void;
  onBack: () => void;
  onUp: () => void;
  onDown: () => void;
}

/** A finger that moves less than this is tapping. */
const SLACK = 12;

/** The handlers of a view that can be swiped on in all four directions. */
export function useSwipes({ onForward, onBack, onUp, onDown }: Swipes) {
  const finish = useLatestCallback((dx: number, dy: number) => {
    if (Math.abs(dy) > Math.abs(dx)) return dy < 0 ? onUp() : onDown();
    return dx < 0 === isRTL() ? onBack() : onForward();
  });
  return useMemo(
    () =>
      PanResponder.create({
        onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.hypot(dx, dy) > SLACK,
        onPanResponderRelease: (_, { dx, dy }) => finish(dx, dy),
      }).panHandlers,
    [finish],
  );
}
