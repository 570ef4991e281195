import { useRef } from 'react';

import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { texts } from '@/language/texts';

/** Asks before a file goes. Put `confirmation` anywhere in the screen. */
export function useFileRemoval<File>(onRemove: (file: File) => void) {
  const dialog = useRef<ModalHandle>(null);
  const file = useRef<File>(undefined);
  const { common, fileUpload, module } = texts();

  function remove() {
    if (file.current) onRemove(file.current);
    dialog.current?.close();
  }

  return {
    askToRemove: (chosen: File) => {
      file.current = chosen;
      dialog.current?.open();
    },
    confirmation: (
      <ConfirmationModal
        ref={dialog}
        title={common.alert.deleteConfirmationText}
        message={fileUpload.deleteFileAlertMessage}
        cancelButtonText={module.cancelText}
        submitButtonText={common.deleteText}
        onCancel={() => dialog.current?.close()}
        onSubmit={remove}
      />
    ),
  };
}
