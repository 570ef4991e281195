import { useEffect } from 'react';

import { showNotice } from '@/components/notice/showNotice';
import { AppConfig } from '@/core/AppConfig';
import { type Navigator, replaceWith, returnTo } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { isConnected, onConnectionChange } from '@/platform/network/network';

/** A lift or a tunnel is no reason to say anything. */
const PATIENCE_MS = 3000;

/** Offers the downloaded modules, to a user who may work offline, for as long as the network is gone. */
export function useOfflineNotice(navigation: Navigator) {
  useEffect(() => {
    if (!AppConfig.getAppUser()?.allowOffline()) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let dismiss: (() => void) | undefined;
    let isFirstReportWanted = true;

    function goOffline() {
      returnTo(navigation, RouteNames.HOME_VIEW);
      replaceWith(navigation, RouteNames.OFFLINE_VIEW);
    }

    function offer() {
      const { youAreOffline, goOffline: text } = texts().module;
      const action = { text, onPress: goOffline };
      dismiss = showNotice({
        text: youAreOffline,
        color: 'SNACK_BAR_COLOR',
        duration: 'untilDismissed',
        action,
      });
    }

    function follow(isOnline: boolean) {
      isFirstReportWanted = false;
      clearTimeout(timer);
      dismiss?.();
      if (!isOnline) timer = setTimeout(offer, PATIENCE_MS);
    }

    void isConnected().then((isOnline) => isFirstReportWanted && follow(isOnline));
    const stopListening = onConnectionChange(follow);
    return () => {
      stopListening();
      follow(true);
    };
  }, [navigation]);
}
