import { fromOutside } from '@/core/base/fromOutside';
import type { Navigator } from '@/core/navigateTo';
import { services } from '@/core/services';

import { NOTIFICATION_ROUTES } from './notificationRoutes';
import { getNotificationEventType, routingDataOf, SUPPORT_SOURCE } from './RoutingData';

export interface NotifyScreen {
  navigation: Navigator;
}

/** Opens what a notification is about. Most kinds then call `onDone`; one that isn't known does nothing. */
export function notify(
  { data, body }: { data: object; body?: string },
  { navigation }: NotifyScreen,
  onDone: () => void = () => {},
) {
  const routing = fromOutside(routingDataOf(data));
  if (routing.source === SUPPORT_SOURCE) return services.showSupportConversations();
  NOTIFICATION_ROUTES[getNotificationEventType(routing.eventType)]?.({
    routing,
    picture: (data as { picture?: string }).picture,
    body,
    navigation,
    onDone,
  });
}
