import { useRef, useState } from 'react';

import { AppModal } from '@/components/dialogs/AppModal';
import { ModalBox, type ModalRef } from '@/components/dialogs/ModalBox';
import { AppLoader } from '@/components/motion/AppLoader';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { EventBus } from '@/core/state/EventBus';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { refreshClassroomRelatedScreens } from '../screen/refreshClassroomRelatedScreens';
import { AttendanceMarkedFailModal } from './AttendanceMarkedFailModal';
import { AttendanceMarkedSuccessModal } from './AttendanceMarkedSuccessModal';
import type { AttendanceAnswer } from './BatchApi';
import { type AttendanceFailure, markAttendance, textsOfFailure } from './markAttendance';
import { QrCodeScannerView } from './QrCodeScannerView';
import { readAttendanceCode } from './readAttendanceCode';

interface Props {
  /** The scanner's modal, which the host opens and closes with it. */
  ref: ModalRef;
  onOpen: (sessionId: number) => void;
  onClose: () => void;
  /** The learner has closed the good news. */
  onAttendanceMarkedSuccessfully?: () => void;
  /** What a code must name, where it is checked. */
  selectedBatchId?: number;
  selectedSessionId?: number;
  shouldCheckBatch?: boolean;
  shouldCheckSession?: boolean;
}

/** A learner scans the code at the door, and is told whether they have been counted. */
export function QrCodeAttendanceMarker({
  ref,
  onOpen,
  onClose,
  onAttendanceMarkedSuccessfully = refreshClassroomRelatedScreens,
  selectedBatchId = 0,
  selectedSessionId = 0,
  shouldCheckBatch = false,
  shouldCheckSession = false,
}: Props) {
  const [shown, setShown] = useState<'mask' | 'success' | 'failure'>();
  const [moduleDetails, setModuleDetails] = useState<AttendanceAnswer>({});
  const [failure, setFailure] = useState<AttendanceFailure>('failed');
  /** From the first reading of a code until its outcome is closed: a camera reads it many times a second. */
  const isHandled = useRef(false);
  const scansAgain = useRef(false);

  async function onBarCodeRead(text: string) {
    if (isHandled.current) return;
    isHandled.current = true;
    onClose();

    const payload = readAttendanceCode(text, {
      batchId: shouldCheckBatch ? selectedBatchId : undefined,
      sessionId: shouldCheckSession ? selectedSessionId : undefined,
    });
    if (payload) setShown('mask');
    const result = payload ? await markAttendance(payload) : 'invalidCode';
    if (typeof result === 'string') {
      setFailure(result);
      setShown('failure');
      return;
    }
    // The host tells the others once the news is closed.
    EventBus.fire('refreshTodo');
    setModuleDetails(result);
    setShown('success');
  }

  function finish(then: () => void) {
    isHandled.current = false;
    setShown(undefined);
    then();
  }

  function afterFailure() {
    const isAgain = scansAgain.current;
    scansAgain.current = false;
    finish(() => {
      if (isAgain) onOpen(selectedSessionId);
      // They may have been counted already: then the classroom must say so.
      else if (failure === 'notStarted') refreshClassroomRelatedScreens();
    });
  }

  const [primaryErrorMessage, secondaryErrorMessage] = textsOfFailure(failure);
  return (
    <>
      <AppModal
        ref={ref}
        position="fullScreen"
        backdropColor={Theme.BLACK}
        style={styles.scanner}
        accessibilityLabel={texts().module.scanQRCode}
      >
        <QrCodeScannerView onBarCodeRead={(text) => void onBarCodeRead(text)} onBarCodeClose={onClose} />
      </AppModal>
      <ModalBox
        isOpen={shown === 'mask'}
        position="fullScreen"
        backButtonClose={false}
        backdropPressToClose={false}
        backdropColor={Theme.WHITE}
        backdropOpacity={0.8}
        style={styles.mask}
      >
        <AppLoader style={styles.mask} />
      </ModalBox>
      <AttendanceMarkedSuccessModal
        showSuccessModal={shown === 'success'}
        moduleDetails={moduleDetails}
        onPressClose={() => setShown(undefined)}
        onClosed={() => finish(onAttendanceMarkedSuccessfully)}
      />
      <AttendanceMarkedFailModal
        showFailureModal={shown === 'failure'}
        primaryErrorMessage={primaryErrorMessage}
        secondaryErrorMessage={secondaryErrorMessage}
        onPressClose={() => setShown(undefined)}
        onPressScanAgain={() => {
          scansAgain.current = true;
          setShown(undefined);
        }}
        onClosed={afterFailure}
      />
    </>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  scanner: { backgroundColor: Theme.BLACK },
  mask: { backgroundColor: Theme.TRANSPARENT },
});
