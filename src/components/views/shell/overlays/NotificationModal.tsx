import { useEffect, useRef, useState } from 'react';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import type { ReporteesEventData } from '@/components/views/shell/shellPieces';
import { readObject } from '@/core/base/json';
import { useBusEvent } from '@/core/state/useBusEvent';
import { Piece } from '@/navigation/Piece';

/** Shows a manager's new reportees over whichever screen is open, when their notification is tapped. */
export function NotificationModal() {
  const modal = useRef<ModalHandle>(null);
  const [eventData, setEventData] = useState<ReporteesEventData>();

  useBusEvent('notification:pushNotificationModalOverlay', (payload?: Record<string, unknown>) => {
    const data = payload && readObject(payload.eventData || {});
    if (data) setEventData({ ...data, title: payload.title as string | undefined });
  });

  useEffect(() => {
    if (eventData) modal.current?.open();
  }, [eventData]);

  // Its code isn't loaded before it is needed.
  if (!eventData) return null;
  return (
    <Piece
      of="EnrolledReporteesModal"
      ref={modal}
      eventData={eventData}
      backButtonClose={false}
      onClose={() => modal.current?.close()}
    />
  );
}
