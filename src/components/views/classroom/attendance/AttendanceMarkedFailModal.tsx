import { AppText, TextType } from '@/components/text/AppText';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { texts } from '@/language/texts';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { AttendanceOutcomeModal } from './AttendanceOutcomeModal';

interface Props {
  showFailureModal: boolean;
  primaryErrorMessage?: string;
  secondaryErrorMessage?: string;
  onPressClose: () => void;
  onPressScanAgain: () => void;
  onClosed: () => void;
}

export function AttendanceMarkedFailModal({
  showFailureModal,
  primaryErrorMessage,
  secondaryErrorMessage,
  onPressClose,
  onPressScanAgain,
  onClosed,
}: Props) {
  return (
    <AttendanceOutcomeModal
      isOpen={showFailureModal}
      illustration={IllustrationNames.attendanceFail}
      text={primaryErrorMessage}
      buttons={[
        { title: texts().common.closeText, onPress: onPressClose },
        { title: texts().module.scanAgain, isMain: true, onPress: onPressScanAgain },
      ]}
      onClosed={onClosed}
    >
      {!!secondaryErrorMessage && (
        <AppText type={TextType.BOLD} style={styles.toDo}>
          {secondaryErrorMessage}
        </AppText>
      )}
    </AttendanceOutcomeModal>
  );
}

const styles = AppStyleSheet.create({ toDo: { textAlign: 'center' } });
