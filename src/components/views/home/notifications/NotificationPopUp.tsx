import { useEffect, useRef } from 'react';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import type { CompletedJourney } from '@/components/views/home/popups/popUpPieces';
import type { Navigator } from '@/core/navigateTo';
import { EventTypes } from '@/core/tables/notificationEventTypes';
import type { Notification } from '@/models/notification/Notification';
import { Piece } from '@/navigation/Piece';

import { type CompletedOjt, OjtCompletionModal } from './OjtCompletionModal';

interface Props {
  /** A new object for every press: each opens the pop-up, also for the same notification. */
  pressed: { notification: Notification };
  navigation: Navigator;
  /** The user has closed it by one of its buttons. */
  onSeen: (notification: Notification) => void;
}

/** The result that a notification announces: a training or a journey completed, or new reportees. */
export function NotificationPopUp({ pressed, navigation, onSeen }: Props) {
  const modal = useRef<ModalHandle>(null);
  useEffect(() => modal.current?.open(), [pressed]);

  const { notification } = pressed;
  const eventData: object = notification.eventData;
  function onClose() {
    modal.current?.close();
    onSeen(notification);
  }

  switch (notification.eventType) {
    case EventTypes.OJT_COMPLETE:
      return (
        <OjtCompletionModal
          ref={modal}
          ojt={eventData as CompletedOjt}
          navigation={navigation}
          onClose={onClose}
        />
      );
    case EventTypes.JOURNEY_COMPLETED:
      return (
        <Piece
          of="JourneyCompletionPointsModal"
          ref={modal}
          journey={eventData as CompletedJourney}
          onClose={onClose}
        />
      );
    default:
      return (
        <Piece
          of="EnrolledReporteesModal"
          ref={modal}
          eventData={{ ...eventData, title: notification.notificationText ?? undefined }}
          onClose={onClose}
        />
      );
  }
}
