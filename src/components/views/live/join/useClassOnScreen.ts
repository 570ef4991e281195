import { useEffect } from 'react';

import { LiveSessionManager } from '@/models/live/LiveSessionManager';

// The screen that joins a session closes after the session has opened.
let openClasses = 0;

/** While its caller is there, home offers no other class. */
export function useClassOnScreen() {
  useEffect(() => {
    openClasses++;
    LiveSessionManager.setLiveModuleStatus(true);
    return () => LiveSessionManager.setLiveModuleStatus(--openClasses > 0);
  }, []);
}
