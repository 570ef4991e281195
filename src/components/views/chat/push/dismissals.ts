import { AppConfig } from '@/core/AppConfig';
import { emptyFn } from '@/core/base/emptyFn';
import { EventBus } from '@/core/state/EventBus';
import { dismissNotification } from '@/models/notification/NotificationApi';

import type { RoutingData } from './RoutingData';

/** The digits of a time up to the second. */
const getNotificationTime = (updatedOn = '') => (updatedOn.split('.')[0] ?? '').replace(/\D/g, '');

/** The server knows these notifications by keys, not by numbers. */
const keyOf = (kind: string, ownerId: unknown, { entityId, eventType, updatedOn }: RoutingData) =>
  `${kind}~${ownerId}-${getNotificationTime(updatedOn)}~${entityId}~${eventType}`;

async function dismiss(key: string) {
  if (await dismissNotification(key)) EventBus.fire('inappnotification:refresh');
}

export function updateCareerNotifications(routing: RoutingData) {
  dismiss(keyOf('zidovaqa', routing.entityId, routing)).catch(emptyFn);
  EventBus.fire('refeshCareerProgression');
}

export function dismissAssessmentRequest(routing: RoutingData) {
  dismiss(keyOf('radovizuzqa', AppConfig.getAppUser()?.userId, routing)).catch(emptyFn);
}
