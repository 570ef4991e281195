import { AppConfig } from '@/core/AppConfig';
import { OfflineStore } from '@/core/OfflineStore';
import { SessionActionTypes } from '@/core/state/sessionActions';
import type { AppDispatch } from '@/core/state/storeHooks';
import { RouteNames } from '@/core/tables/routeNames';

const toHome = { type: SessionActionTypes.NAVIGATE_TO_PATH, routeName: RouteNames.DRAWER_HOME_VIEW };

// The store holds no navigation: whoever dispatches these opens the screen too.

export const goOffline = () => (dispatch: AppDispatch) => {
  dispatch({ type: SessionActionTypes.SHOW_OFFLINE_VIEW });
  dispatch({ ...toHome, goOffline: true });
};

/** Sends what the user has done meanwhile. */
export const goOnline = () => (dispatch: AppDispatch) => {
  dispatch({ ...toHome, goOnline: true });
  const user = AppConfig.getAppUser();
  if (user) void OfflineStore.syncAnalytics(user);
};
