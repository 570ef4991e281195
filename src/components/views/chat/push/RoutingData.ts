import { readObject } from '@/core/base/json';
import type { EventData } from '@/models/notification/EventData';

/** What a notification is about. From a push its numbers are texts; from the list it is a `Notification`. */
export interface RoutingData {
  entityId?: number | string;
  /** One of the `EventTypes`. */
  eventType?: number | string;
  /** An object, or its JSON text. */
  eventData?: EventData | string;
  moduleId?: number | string;
  skillImageUrl?: string;
  picture?: string;
  /** JSON text of the conversation to open. */
  chatItemData?: string;
  updatedOn?: string;
  /** "freshchat_user" for a message of the support chat. */
  source?: string;
}

/** What comes with an app notification. Other messages carry its `my_custom_data` alone. */
export interface PushNotificationPayload extends RoutingData {
  title?: string;
  body?: string;
  /** Or its JSON text: Android's own data holds nothing else. */
  my_custom_data?: RoutingData | string;
}

export const SUPPORT_SOURCE = 'freshchat_user';

/** Unwraps what a notification was shown with. */
export function routingDataOf(data: object): RoutingData {
  const wrapped = readObject<RoutingData>((data as PushNotificationPayload).my_custom_data);
  return wrapped && Object.keys(wrapped).length > 0 ? wrapped : (data as RoutingData);
}

export const getNotificationEventType = (value?: number | string) => Number.parseInt(String(value), 10);

/** Of the post that a notification of the feed is about. What such a notification doesn't have may come as null. */
export const postIdOf = ({ eventData, entityId }: RoutingData) =>
  (getEventData(eventData)?.buzzPostId as number | string | null | undefined) || entityId;

/** No value gives no object, an unreadable text an empty one. */
export const getEventData = (value?: EventData | string): EventData | undefined =>
  value ? (readObject<EventData>(value) ?? {}) : undefined;
