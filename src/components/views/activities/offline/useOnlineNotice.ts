import { useConnectionNotice } from '@/components/notice/useConnectionNotice';
import { obtainMissingPushToken } from '@/components/views/signin/engine/pushToken';
import { AppConfig } from '@/core/AppConfig';
import { type Navigator, returnTo } from '@/core/navigateTo';
import { OfflineStore } from '@/core/OfflineStore';
import { services } from '@/core/services';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { startSessionServices } from '@/models/links/DeepLinking';

/** Offers the way home for as long as the network is back. */
export function useOnlineNotice(navigation: Navigator) {
  function goOnline() {
    const user = AppConfig.getAppUser();
    if (user) void OfflineStore.syncAnalytics(user);
    // Where the run began without a network, neither the chats nor the live classes could start.
    startSessionServices();
    if (user) void obtainMissingPushToken().then((token) => services.startSupportChats(user, token));
    // First to the list, closing an open module; home then takes the list's place.
    returnTo(navigation, RouteNames.OFFLINE_VIEW);
    returnTo(navigation, RouteNames.HOME_VIEW);
  }

  useConnectionNotice('online', () => {
    const { youAreConnected, goOnlineText } = texts().common;
    return { text: youAreConnected, action: { text: goOnlineText, onPress: goOnline } };
  });
}
