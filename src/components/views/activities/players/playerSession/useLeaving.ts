import { useEffect, useRef, useState } from 'react';

import type { ActivityPlayerProps } from '@/components/views/activities/ActivityPlayerProps';
import { useLatestCallback } from '@/core/base/useLatestCallback';

import type { WayOut } from './PlayerSession';
import type { TrackerKeeper } from './TrackerKeeper';

/** After this the learner leaves, and the save goes on behind. */
const LONGEST_WAIT_MS = 10_000;
/** A screen that the module has closed is gone by then. One that it has left open must work again. */
const CLOSING_MS = 1500;

/** Saves, then leaves: once, however often it is asked to. */
export function useLeaving(player: ActivityPlayerProps, trackers: TrackerKeeper) {
  const [isWaiting, setIsWaiting] = useState(false);
  const phase = useRef<'staying' | 'saving' | 'closing' | 'gone'>('staying');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    phase.current = 'staying';
    return () => {
      phase.current = 'gone';
      clearTimeout(timer.current);
    };
  }, []);

  const close = useLatestCallback((wayOut: WayOut) => {
    if (phase.current !== 'saving') return;
    phase.current = 'closing';
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      phase.current = 'staying';
      setIsWaiting(false);
    }, CLOSING_MS);
    player[wayOut]();
  });

  const leave = useLatestCallback((wayOut: WayOut) => {
    if (phase.current !== 'staying') return;
    phase.current = 'saving';
    const saved = trackers.finishOnLeaving();
    if (!saved) return close(wayOut);

    setIsWaiting(true);
    timer.current = setTimeout(() => close(wayOut), LONGEST_WAIT_MS);
    void saved.then(() => close(wayOut));
  });

  return { leave, isWaiting, setIsWaiting };
}
