import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { AttendanceOutcomeModal } from './AttendanceOutcomeModal';
import type { AttendanceAnswer } from './BatchApi';

interface Props {
  showSuccessModal: boolean;
  moduleDetails: AttendanceAnswer;
  onPressClose: () => void;
  onClosed: () => void;
}

export function AttendanceMarkedSuccessModal({
  showSuccessModal,
  moduleDetails: { moduleName, batchName, sessionName },
  onPressClose,
  onClosed,
}: Props) {
  const { common, module, terms, filter, classroom } = texts();
  const facts = [
    [`${terms.classroomModule} ${filter.name} :`, moduleName],
    ...(batchName ? [[classroom.batchNameLabel, batchName]] : []),
    ...(sessionName ? [[classroom.sessionName, sessionName]] : []),
  ] as const;

  return (
    <AttendanceOutcomeModal
      isOpen={showSuccessModal}
      illustration={IllustrationNames.attendanceSuccess}
      text={module.attendanceSuccessfullyMarked}
      buttons={[{ title: common.closeText, isMain: true, onPress: onPressClose }]}
      onClosed={onClosed}
    >
      <View style={styles.facts}>
        {facts.map(([label, value]) => (
          <View key={label}>
            <AppText type={TextType.SNORMAL} style={styles.label}>
              {label}
            </AppText>
            <AppText type={TextType.SEMIBOLD}>{value}</AppText>
          </View>
        ))}
      </View>
    </AttendanceOutcomeModal>
  );
}

const styles = AppStyleSheet.create({
  facts: { alignSelf: 'stretch', gap: 12 },
  label: { color: CurrentTheme.Theme.NEUTRALCOLOR },
});
