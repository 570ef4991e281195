import { useEffect, useRef, useState } from 'react';

import { useLatestCallback } from '@/core/base/useLatestCallback';

import { PLAYBACK } from './controlConstants';

/** Backward, forward. */
export type SkipDirection = -1 | 1;

interface Handlers {
  onSkipBegun: () => void;
  /** With the sum of the double taps; below 0 for backward. */
  onSkip: (seconds: number) => void;
  onSingleTap: () => void;
}

/** Double taps that follow each other add up to one skip; a single tap makes it at once. */
export function useDoubleTapSkip({ onSkipBegun, onSkip, onSingleTap }: Handlers) {
  const [pendingSeconds, setPendingSeconds] = useState(0);
  const firstTap = useRef<SkipDirection>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const skip = useLatestCallback(() => {
    setPendingSeconds(0);
    if (pendingSeconds) onSkip(pendingSeconds);
  });

  const tapWasSingle = useLatestCallback(() => {
    firstTap.current = undefined;
    skip();
    onSingleTap();
  });

  function onTap(direction: SkipDirection) {
    clearTimeout(timer.current);
    if (firstTap.current !== direction) {
      firstTap.current = direction;
      timer.current = setTimeout(tapWasSingle, PLAYBACK.DOUBLE_TAP_WITHIN);
      return;
    }
    firstTap.current = undefined;
    onSkipBegun();
    setPendingSeconds((sum) => (Math.sign(sum) === direction ? sum : 0) + direction * PLAYBACK.SKIP_DURATION);
    timer.current = setTimeout(skip, PLAYBACK.FORWARD_BACKWARD_TRIGGER_DELAY);
  }

  return { pendingSeconds, onTap };
}
