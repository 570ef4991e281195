import type { ModalRef } from '@/components/dialogs/ModalBox';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { texts } from '@/language/texts';

/** The trainer isn't where and when the batch must be closed. */
export function LocationMismatchModal({ ref, onRetry }: { ref: ModalRef; onRetry: () => void }) {
  const { classroom, common } = texts();
  return (
    <ConfirmationModal
      ref={ref}
      title={classroom.locationMismatchTitle}
      message={classroom.locationAndDateMismatchMessageForSm}
      cancelButtonText={common.cancelText}
      submitButtonText={common.retryText}
      onCancel={() => ref.current?.close()}
      onSubmit={() => {
        ref.current?.close();
        onRetry();
      }}
    />
  );
}
