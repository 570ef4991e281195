import { useConnectionNotice } from '@/components/notice/useConnectionNotice';
import { AppConfig } from '@/core/AppConfig';
import { type Navigator, replaceWith, returnTo } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';

/** Offers the downloaded modules, to a user who may work offline, for as long as the network is gone. */
export function useOfflineNotice(navigation: Navigator) {
  function goOffline() {
    returnTo(navigation, RouteNames.HOME_VIEW);
    replaceWith(navigation, RouteNames.OFFLINE_VIEW);
  }

  useConnectionNotice('offline', () => {
    if (!AppConfig.getAppUser()?.allowOffline()) return undefined;
    const { youAreOffline, goOffline: text } = texts().module;
    return { text: youAreOffline, action: { text, onPress: goOffline } };
  });
}
