import type { RefObject } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { DropDownModal } from '@/components/dialogs/DropDownModal';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import type { ManagerType } from '@/models/people/PeopleAnalyticsApi';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  picker: RefObject<ModalHandle | null>;
  managerTypes: ManagerType[];
  chosenId: number;
  onChoose: (managerTypeId: number) => void;
}

/** In which of their roles the manager looks at people. */
export function ManagerTypePicker({ picker, managerTypes, chosenId, onChoose }: Props) {
  const { top } = useSafeAreaInsets();
  const { viewReporteesTitle } = texts().peopleAnalytics;
  return (
    <DropDownModal
      ref={picker}
      data={managerTypes}
      displayValueKey="managerTypeName"
      idValueKey="managerTypeId"
      activeId={chosenId}
      modalStyle={styles.list}
      accessibilityLabel={viewReporteesTitle}
      backdropContent={
        <View style={[styles.band, { marginTop: top }]}>
          <AppText type={TextType.SEMIBOLD} numberOfLines={1}>
            {viewReporteesTitle}
          </AppText>
        </View>
      }
      onItemSelect={({ managerTypeId }) => {
        picker.current?.close();
        onChoose(managerTypeId);
      }}
    />
  );
}

const styles = AppStyleSheet.create({
  list: { maxHeight: '70%' },
  band: {
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: CurrentTheme.Theme.BACKGROUNDCOLOR,
  },
});
