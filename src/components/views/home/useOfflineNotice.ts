import { useConnectionNotice } from '@/components/notice/useConnectionNotice';
import { AppConfig } from '@/core/AppConfig';
import { distrustNetwork } from '@/core/connection';
import { type Navigator, replaceWith, returnTo } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';

/** Offers the downloaded modules, to a user who may work offline, for as long as the network is gone. */
export const useOfflineNotice = (navigation: Navigator) =>
  useConnectionNotice('offline', () => offlineNotice(navigation));

/** Nothing for a user who may not work offline. */
export function offlineNotice(navigation: Navigator) {
  if (!AppConfig.getAppUser()?.allowOffline()) return undefined;
  const { youAreOffline, goOffline: text } = texts().module;

  function goOffline() {
    // The phone may be on a Wi-Fi without a line, and say that it is connected.
    if (AppConfig.getOnlineStatus()) distrustNetwork();
    returnTo(navigation, RouteNames.HOME_VIEW);
    replaceWith(navigation, RouteNames.OFFLINE_VIEW);
  }
  return { text: youAreOffline, action: { text, onPress: goOffline } };
}
