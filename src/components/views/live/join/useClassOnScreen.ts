import { useEffect } from 'react';

import { emptyFn } from '@/core/base/emptyFn';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { LiveSessionManager } from '@/models/live/LiveSessionManager';

/** How each of them ends. The screen that joins a session closes after the session has opened. */
const openClasses = new Set<() => void>();

/**
 * While its caller is there, home offers no other class. One that begins all the same ends those that are open: nobody
 * should be heard in a class that they don't see, and all hosted pages hear the same bus.
 */
export function useClassOnScreen(end: () => void = emptyFn, hasBegun = false) {
  const endThis = useLatestCallback(end);

  useEffect(() => {
    openClasses.add(endThis);
    LiveSessionManager.setLiveModuleStatus(true);
    return () => {
      openClasses.delete(endThis);
      LiveSessionManager.setLiveModuleStatus(openClasses.size > 0);
    };
  }, [endThis]);

  useEffect(() => {
    if (hasBegun) openClasses.forEach((endOther) => endOther !== endThis && endOther());
  }, [hasBegun, endThis]);
}
