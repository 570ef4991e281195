import type { ModalRef } from '@/components/dialogs/ModalBox';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { texts } from '@/language/texts';

/** The trainer isn't where and when the batch must be closed. */
export function LocationMismatchModal({ modalRef, onRetry }: { modalRef: ModalRef; onRetry: () => void }) {
  const { classroom, common } = texts();
  return (
    <ConfirmationModal
      forwardedRef={modalRef}
      title={classroom.locationMismatchTitle}
      message={classroom.locationAndDateMismatchMessageForSm}
      cancelButtonText={common.cancelText}
      submitButtonText={common.retryText}
      onCancel={() => modalRef.current?.close()}
      onSubmit={() => {
        modalRef.current?.close();
        onRetry();
      }}
    />
  );
}
