import { useConnectionNotice } from '@/components/notice/useConnectionNotice';
import { AppConfig } from '@/core/AppConfig';
import { type Navigator, returnTo } from '@/core/navigateTo';
import { OfflineStore } from '@/core/OfflineStore';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { startSessionServices } from '@/models/links/DeepLinking';

/** Offers the way home for as long as the network is back. */
export function useOnlineNotice(navigation: Navigator) {
  function goOnline() {
    const user = AppConfig.getAppUser();
    if (user) void OfflineStore.syncAnalytics(user);
    // Where the run began without a network, neither the chat nor the live classes could start.
    startSessionServices();
    // First to the list, closing an open module; home then takes the list's place.
    returnTo(navigation, RouteNames.OFFLINE_VIEW);
    returnTo(navigation, RouteNames.HOME_VIEW);
  }

  useConnectionNotice('online', () => {
    const { youAreConnected, goOnlineText } = texts().common;
    return { text: youAreConnected, action: { text: goOnlineText, onPress: goOnline } };
  });
}
