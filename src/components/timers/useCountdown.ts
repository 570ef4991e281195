import { useEffect, useState } from 'react';

import { useLatestCallback } from '@/core/base/useLatestCallback';

const SECOND = 1000;

export interface CountdownOptions {
  /** In milliseconds. The time left starts from it once; to start over, give the component a new `key`. */
  countDownDuration: number;
  /** Where it goes on from, if it has run before. */
  timeLeft?: number;
  /** With the milliseconds left, also at the start. */
  onTick?: (timeLeft: number) => void;
  /** The share of the duration, in per cent, at which the time counts as running out. */
  colorThreshold?: number;
  canPauseCountDown?: boolean;
  onCountDownComplete?: () => void;
}

/** Counts whole seconds down to 0, and keeps to the wall clock when timers fire late or sleep. */
export function useCountdown({
  countDownDuration,
  timeLeft = Math.max(0, countDownDuration),
  onTick,
  colorThreshold = 20,
  canPauseCountDown = false,
  onCountDownComplete,
}: CountdownOptions) {
  const [remainingDuration, setRemainingDuration] = useState(timeLeft);
  const tick = useLatestCallback((left: number) => void onTick?.(left));
  const complete = useLatestCallback(() => onCountDownComplete?.());
  const isOver = remainingDuration === 0;
  const isRunning = !isOver && !canPauseCountDown;

  useEffect(() => {
    if (!isRunning) return;
    let lastTick = Date.now();
    const ticker = setInterval(() => {
      const now = Date.now();
      // Setting the device's clock back gives no time back.
      const passed = Math.max(0, Math.round((now - lastTick) / SECOND) * SECOND);
      // What the rounding left over counts next time, or ticks that are all a little late would add up.
      lastTick = passed > 0 ? lastTick + passed : Math.min(lastTick, now);
      setRemainingDuration((remaining) => Math.max(0, remaining - passed));
    }, SECOND);
    return () => clearInterval(ticker);
  }, [isRunning]);

  useEffect(() => tick(remainingDuration), [tick, remainingDuration]);

  useEffect(() => {
    if (isOver) complete();
  }, [isOver, complete]);

  return { remainingDuration, colorThresholdToDuration: (countDownDuration * colorThreshold) / 100 };
}
