import { useEffect, useRef, useState } from 'react';

import { useLatestCallback } from '@/core/base/useLatestCallback';

const PAUSE_MS = 2000;

/** Runs a search once the user has paused. Each bar has a timer of its own. */
export function useDelayedSearch(search: (text: string) => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isWaiting, setIsWaiting] = useState(false);
  useEffect(() => () => clearTimeout(timer.current), []);

  function cancel() {
    clearTimeout(timer.current);
    setIsWaiting(false);
  }

  const searchNow = useLatestCallback((text: string) => {
    cancel();
    search(text);
  });

  function searchAfterPause(text: string) {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => searchNow(text), PAUSE_MS);
    setIsWaiting(true);
  }

  return { isWaiting, searchNow, searchAfterPause, cancel };
}
