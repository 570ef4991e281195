import { LocalStorage } from '@/core/storage/LocalStorage';
import { EventTypes } from '@/core/tables/notificationEventTypes';
import { push } from '@/platform/push/push';

import { logNudge } from './logAdoptionLogger';
import { notify, type NotifyScreen } from './notify';
import { getNotificationEventType, routingDataOf } from './RoutingData';

const { keyLastInitialNotificationId, keyLastInitialNotificationData } = LocalStorage.keys;

const isHandled = async (id: string) => (await LocalStorage.getItem(keyLastInitialNotificationId)) === id;

/** Opens what the notification that started the app is about, once. */
export async function getInitialNotifications(screen: NotifyScreen) {
  const notification = await push.getOpeningNotification();
  if (!notification || (await isHandled(notification.id))) return;
  notify(notification, screen);
  if (notification.id) await LocalStorage.setItem(keyLastInitialNotificationId, notification.id);
}

/** The early look, before anybody has signed in. New reportees are kept for home's pop-ups. */
export async function onClickNotificationWhenInActive() {
  const notification = await push.getOpeningNotification();
  if (!notification) return;
  const routing = routingDataOf(notification.data);
  if (!routing.eventData) return;

  switch (getNotificationEventType(routing.eventType)) {
    case EventTypes.ADOPTION:
      return logNudge(routing, 'click');
    case EventTypes.VIEW_ENROLLED_REPORTEES: {
      if (await isHandled(notification.id)) return;
      const data = JSON.stringify({ ...notification.data, title: notification.body });
      await LocalStorage.setItem(keyLastInitialNotificationData, data);
      await LocalStorage.setItem(keyLastInitialNotificationId, notification.id);
    }
  }
}
