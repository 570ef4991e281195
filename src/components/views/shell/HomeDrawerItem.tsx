import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, type PropsWithChildren } from 'react';

import { AppAlert } from '@/components/dialogs/AppAlert';
import { AppConfig } from '@/core/AppConfig';
import { parseObject } from '@/core/base/json';
import { replaceWith } from '@/core/navigateTo';
import { OfflineStore } from '@/core/OfflineStore';
import { checkConnection } from '@/core/state/sessionActions';
import { useAppDispatch } from '@/core/state/storeHooks';
import { useBusEvent } from '@/core/state/useBusEvent';
import { HTTP_STATUS_CODES } from '@/core/tables/httpStatusCodes';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { useLeaveSession } from '@/navigation/useLeaveSession';
import { isConnected, onConnectionChange } from '@/platform/network/network';

/** The host of a signed-in session: it stays while screens come and go, and answers what concerns them all. */
export function HomeDrawerItem({ children }: PropsWithChildren) {
  const navigation = useNavigation();
  const leaveSession = useLeaveSession();

  useRequestFailureAlerts(leaveSession);
  useConnection();
  useBusEvent('ajax:locationError', (failure) =>
    replaceWith(navigation, RouteNames.GEO_FENCING_VIEW, failure),
  );

  return children;
}

function useRequestFailureAlerts(onSessionEnd: () => void) {
  // When a session ends, every pending request fails: one alert is enough.
  const isAuthorised = useRef(true);

  useBusEvent('ajax:failure', (status, _statusText, body) => {
    const { common, login } = texts();
    if (status === HTTP_STATUS_CODES.UNAUTHORIZED && isAuthorised.current) {
      isAuthorised.current = false;
      const message = parseObject<{ message?: string }>(body)?.message || login.sessionTimeout;
      AppAlert.show({ message, positiveText: common.okayText, onPositive: onSessionEnd });
    } else if (status === HTTP_STATUS_CODES.BAD_GATEWAY || status === HTTP_STATUS_CODES.SERVICE_UNAVAILABLE) {
      AppAlert.show({ message: login.serviceUnavailable, positiveText: common.okayText });
    }
  });
}

/** Follows the network, and sends what was done without it once it is back. */
function useConnection() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    function follow(isOnline: boolean) {
      const user = AppConfig.getAppUser();
      const isBack = isOnline && !AppConfig.getOnlineStatus();
      dispatch(checkConnection(isOnline));
      if (isBack && user) OfflineStore.syncAnalytics(user);
    }
    // It may have changed since the sign-in asked, while nobody listened.
    isConnected().then(follow);
    return onConnectionChange(follow);
  }, [dispatch]);
}
