import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { EventTypes } from '@/core/tables/notificationEventTypes';
import { getUniqueNotificationId } from '@/models/notification/getUniqueNotificationId';
import { getAppState, onAppStateChange } from '@/platform/app/appState';
import { push } from '@/platform/push/push';

import { cancelLocalNotification } from '../push/cancelLocalNotification';

/**
 * Whoever reads a conversation needs no notification of it. What comes while another screen or another app is in front
 * stays until they are back.
 */
export function useNoNotifications(conversationId: string) {
  const isInFront = useIsFocused();

  useEffect(() => {
    if (!isInFront) return;
    const id = getUniqueNotificationId({ uniqueId: conversationId, eventType: EventTypes.CHAT });
    const clear = () => {
      if (getAppState() === 'active') cancelLocalNotification(id);
    };
    clear();
    const stops = [push.onShown(clear), onAppStateChange(clear)];
    return () => {
      stops.forEach((stop) => stop());
      clear();
    };
  }, [isInFront, conversationId]);
}
