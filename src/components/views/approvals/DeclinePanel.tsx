import { AppModal } from '@/components/dialogs/AppModal';
import type { ModalRef } from '@/components/dialogs/ModalBox';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { DeclineReasonInput } from './DeclineReasonInput';

interface Props {
  ref: ModalRef;
  /** Resolves with whether the panel has done its duty. Otherwise it stays, with what was written. */
  onDecline: (reason: string) => Promise<boolean>;
}

export function DeclinePanel({ ref, onDecline }: Props) {
  const close = () => ref.current?.close();
  return (
    <AppModal
      ref={ref}
      backButtonClose
      backdropPressToClose
      backdropColor={CurrentTheme.Theme.BLACK}
      accessibilityLabel={texts().module.declineReason}
      style={{ width: '90%', borderRadius: 8 }}
    >
      <DeclineReasonInput
        cancelOnPress={close}
        declineOnPress={async (reason) => {
          if (await onDecline(reason)) close();
        }}
      />
    </AppModal>
  );
}
