import { EventTypes } from '@/core/tables/notificationEventTypes';

/** A notification's id in the device's tray. Those about one chat or one post share it, and can be taken away by it. */
export function getUniqueNotificationId({
  uniqueId,
  eventType,
}: {
  uniqueId?: number | string;
  eventType?: number | string;
}) {
  switch (Number(eventType)) {
    case EventTypes.CHAT:
      return `TovrinChatMessage${uniqueId}`;
    case EventTypes.BUZZ_POST_CREATED:
    case EventTypes.BUZZ_POST_COMMENT_RECEIVED:
      return `TovrinBUZZ${uniqueId}`;
    default:
      return `TovrinNotification${Date.now()}`;
  }
}
