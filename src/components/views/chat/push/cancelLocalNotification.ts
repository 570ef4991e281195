import { emptyFn } from '@/core/base/emptyFn';
import { EventTypes } from '@/core/tables/notificationEventTypes';
import { getUniqueNotificationId } from '@/models/notification/getUniqueNotificationId';
import { push } from '@/platform/push/push';

import { conversationOf } from './conversationOf';
import { getNotificationEventType, postIdOf, type RoutingData, routingDataOf } from './RoutingData';

/** Takes a notification out of the tray, and whatever else is there about the same conversation or post. */
export function cancelLocalNotification(id: string) {
  push.cancel((shown) => shown.id === id || subjectIdOf(routingDataOf(shown.data)) === id).catch(emptyFn);
}

/** In the tray a notification has another id, which the sender's side decides. */
function subjectIdOf(routing: RoutingData) {
  const eventType = getNotificationEventType(routing.eventType);
  switch (eventType) {
    case EventTypes.CHAT:
      return getUniqueNotificationId({ eventType, uniqueId: conversationOf(routing)?.conversationId });
    case EventTypes.BUZZ_POST_CREATED:
    case EventTypes.BUZZ_POST_COMMENT_RECEIVED:
    case EventTypes.BUZZ_POST_REPLY_RECEIVED:
      return getUniqueNotificationId({
        eventType: EventTypes.BUZZ_POST_CREATED,
        uniqueId: Number(postIdOf(routing)),
      });
    default:
      return undefined;
  }
}
