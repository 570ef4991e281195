import { useEffect, useRef } from 'react';

import { useLatestCallback } from '@/core/base/useLatestCallback';

/** A `setTimeout` whose action is dropped once the component is gone, as it is after a log-out. */
export function useLater() {
  const timers = useRef<ReturnType<typeof setTimeout>[]>(undefined);

  useEffect(() => {
    timers.current = [];
    return () => {
      timers.current?.forEach(clearTimeout);
      timers.current = undefined;
    };
  }, []);

  return useLatestCallback((ms: number, action: () => unknown) => {
    timers.current?.push(setTimeout(action, ms));
  });
}
