import { useCallback, useInsertionEffect, useRef } from 'react';

/**
 * A function that never changes and always calls the latest `callback`: for listeners, timers and the
 * rows of a list. (React's own `useEffectEvent` goes stale inside `memo`.)
 */
export function useLatestCallback<Args extends unknown[], Result>(callback: (...args: Args) => Result) {
  const latest = useRef(callback);
  useInsertionEffect(() => {
    latest.current = callback;
  });
  return useCallback((...args: Args) => latest.current(...args), []);
}
