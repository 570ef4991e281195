import { useEffect } from 'react';

import { UserSessionKeeper } from '@/core/user/UserSessionKeeper';
import { getAppState, onAppStateChange } from '@/platform/app/appState';

/** Starts the keep-alive, which the log-out ends. */
export function useKeepAlive() {
  useEffect(() => {
    // Between two sessions nobody has told the keeper.
    UserSessionKeeper.handleAppStateChange(getAppState());
    UserSessionKeeper.setUserLoggedInStatus(true);
    UserSessionKeeper.initializeUserSessionTimer();
    return onAppStateChange(UserSessionKeeper.handleAppStateChange);
  }, []);
}
