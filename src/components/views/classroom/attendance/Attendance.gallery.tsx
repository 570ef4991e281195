import { useState } from 'react';

import { AppButton } from '@/components/buttons/AppButton';
import { Specimen } from '@/components/gallery/Specimen';

import { AttendanceMarkedFailModal } from './AttendanceMarkedFailModal';
import { AttendanceMarkedSuccessModal } from './AttendanceMarkedSuccessModal';
import { type AttendanceFailure, textsOfFailure } from './markAttendance';

const COUNTED = { moduleName: 'First Aid Workshop', batchName: 'Pune, Full Day', sessionName: 'Session 1' };
const FAILURES: AttendanceFailure[] = ['invalidCode', 'notStarted', 'wrongPlace', 'noPosition', 'failed'];

/** How a scan can end. */
export function AttendanceGallery() {
  const [isCounted, setIsCounted] = useState(false);
  const [failure, setFailure] = useState<AttendanceFailure>('failed');
  const [hasFailed, setHasFailed] = useState(false);
  const [what, toDo] = textsOfFailure(failure);
  const close = () => setHasFailed(false);

  function fail(reason: AttendanceFailure) {
    setFailure(reason);
    setHasFailed(true);
  }

  return (
    <Specimen title="AttendanceMarkedSuccessModal, AttendanceMarkedFailModal">
      <AppButton title="counted" onPress={() => setIsCounted(true)} />
      {FAILURES.map((reason) => (
        <AppButton key={reason} title={reason} onPress={() => fail(reason)} />
      ))}
      <AttendanceMarkedSuccessModal
        showSuccessModal={isCounted}
        moduleDetails={COUNTED}
        onPressClose={() => setIsCounted(false)}
        onClosed={() => setIsCounted(false)}
      />
      <AttendanceMarkedFailModal
        showFailureModal={hasFailed}
        primaryErrorMessage={what}
        secondaryErrorMessage={toDo}
        onPressClose={close}
        onPressScanAgain={close}
        onClosed={close}
      />
    </Specimen>
  );
}
