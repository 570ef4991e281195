import { useEffect } from 'react';

import type { ModalRef } from '@/components/dialogs/ModalBox';

const overlays = new Set<ModalRef>();

/** Names a sheet or dialogue that makes way when the time is up: iOS shows one at a time. */
export function useQuizOverlay(modal: ModalRef | undefined) {
  useEffect(() => {
    if (!modal) return;
    overlays.add(modal);
    return () => void overlays.delete(modal);
  }, [modal]);
}

export const closeQuizOverlays = () => overlays.forEach((modal) => modal.current?.close());
