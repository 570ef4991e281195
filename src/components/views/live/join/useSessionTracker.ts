import { useEffect } from 'react';

import { LiveSessionTracker } from '../session/LiveSessionTracker';

/** Reports the learner's presence from when the session is known until the caller closes. */
export function useSessionTracker(sessionId: number | string | undefined) {
  useEffect(() => {
    if (sessionId === undefined) return;
    const tracker = new LiveSessionTracker({ sessionId });
    tracker.initializeLiveClassSessionTimer();
    return () => tracker.stopLiveClassSessionTimer();
  }, [sessionId]);
}
