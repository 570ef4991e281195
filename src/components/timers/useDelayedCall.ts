import { useEffect, useMemo } from 'react';

import { useLatestCallback } from '@/core/base/useLatestCallback';

/** Runs the action so long after the last `schedule`, unless its component has gone by then. */
export function useDelayedCall<Args extends unknown[]>(action: (...args: Args) => unknown, delayMs: number) {
  const run = useLatestCallback(action);
  const call = useMemo(() => delayed(run, delayMs), [run, delayMs]);
  useEffect(() => call.cancel, [call]);
  return call;
}

function delayed<Args extends unknown[]>(run: (...args: Args) => unknown, delayMs: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  function cancel() {
    clearTimeout(timer);
    timer = undefined;
  }
  function schedule(...args: Args) {
    cancel();
    timer = setTimeout(() => {
      timer = undefined;
      run(...args);
    }, delayMs);
  }
  return { schedule, cancel, isWaiting: () => timer !== undefined };
}
