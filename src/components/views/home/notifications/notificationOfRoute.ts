import { readObject } from '@/core/base/json';
import { EventTypes } from '@/core/tables/notificationEventTypes';
import type { EventData } from '@/models/notification/EventData';
import { Notification, type NotificationJson } from '@/models/notification/Notification';

export interface NotificationViewParams {
  /** With either flag, `notification` is handled as if it had been pressed. */
  fromOjtCompleteModule?: boolean;
  fromJourneyCompletionPointsModal?: boolean;
  /** A whole notification; from a push, only its event data, which may still be JSON text. */
  notification?: NotificationJson | EventData | string;
  notificationId?: number;
}

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    NotificationView: NotificationViewParams | undefined;
  }
}

/** The notification that the screen was opened for. Made of bare event data it has no id, and is never dismissed. */
export function notificationOfRoute(params: NotificationViewParams = {}) {
  const sent = readObject<NotificationJson>(params.notification);
  if (!sent || !(params.fromOjtCompleteModule || params.fromJourneyCompletionPointsModal)) return undefined;

  if (sent.eventType != null)
    return new Notification({ ...sent, notificationId: params.notificationId ?? sent.notificationId });
  const eventType = params.fromOjtCompleteModule ? EventTypes.OJT_COMPLETE : EventTypes.JOURNEY_COMPLETED;
  return new Notification({ eventType, eventData: sent as EventData });
}
