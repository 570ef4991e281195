import { useConnectionNotice } from '@/components/notice/useConnectionNotice';
import { obtainMissingPushToken, tellLatePushToken } from '@/components/views/signin/engine/pushToken';
import { takePostponedTarget } from '@/components/views/signin/engine/runAttempt';
import { AppConfig } from '@/core/AppConfig';
import { trustNetwork } from '@/core/connection';
import { type Navigator, returnTo } from '@/core/navigateTo';
import { OfflineStore } from '@/core/OfflineStore';
import { services } from '@/core/services';
import { RouteNames } from '@/core/tables/routeNames';
import type { AuthenticatedUser } from '@/core/user/AuthenticatedUser';
import { texts } from '@/language/texts';
import { doDeepLinking, startSessionServices } from '@/models/links/DeepLinking';

/** Offers the way home for as long as the network is back. */
export function useOnlineNotice(navigation: Navigator) {
  function goOnline() {
    trustNetwork();
    const user = AppConfig.getAppUser();
    if (user) void OfflineStore.syncAnalytics(user);
    // Where the run began without a network, neither the chats nor the live classes could start.
    startSessionServices();
    if (user) void startSupportChats(user);
    // First to the list, closing an open module; home then takes the list's place.
    returnTo(navigation, RouteNames.OFFLINE_VIEW);
    returnTo(navigation, RouteNames.HOME_VIEW);
    const target = takePostponedTarget();
    if (target) doDeepLinking(target, navigation, false);
  }

  useConnectionNotice('online', () => {
    const { youAreConnected, goOnlineText } = texts().common;
    return { text: youAreConnected, action: { text: goOnlineText, onPress: goOnline } };
  });
}

async function startSupportChats(user: AuthenticatedUser) {
  const token = await obtainMissingPushToken();
  services.startSupportChats(user, token);
  await tellLatePushToken(user, token);
}
