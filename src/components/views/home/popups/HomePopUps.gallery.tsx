import { useRef } from 'react';

import { AppButton } from '@/components/buttons/AppButton';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { Specimen } from '@/components/gallery/Specimen';
import { emptyFn } from '@/core/base/emptyFn';
import type { Navigator } from '@/core/navigateTo';

import { LapseAlertModal } from './LapseAlertModal';
import { InvalidNotificationModal } from './notifications/InvalidNotificationModal';

/** What no order to the sandbox brings up on home. */
export function HomePopUpsGallery() {
  const invalid = useRef<ModalHandle>(null);
  const lapse = useRef<ModalHandle>(null);
  return (
    <Specimen title="Rare pop-ups" layout="row">
      <AppButton buttonNeutral title="Invalid notification" onPress={() => invalid.current?.open()} />
      <AppButton buttonNeutral title="Lapse" onPress={() => lapse.current?.open()} />
      <InvalidNotificationModal ref={invalid} />
      <LapseAlertModal
        ref={lapse}
        data={{
          title: 'Late delivery',
          description: 'Two parcels reached their customers after the promised day.',
        }}
        navigation={NOWHERE}
        onClose={() => lapse.current?.close()}
      />
    </Specimen>
  );
}

const NOWHERE: Navigator = { dispatch: emptyFn, getState: () => undefined, getParent: () => undefined };
