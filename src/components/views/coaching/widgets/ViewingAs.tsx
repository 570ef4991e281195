import { View } from 'react-native';

import { PickerField } from '@/components/dialogs/PickerField';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import type { ManagerType } from '@/models/people/PeopleAnalyticsApi';

interface Props {
  managerTypes: ManagerType[];
  chosenId: number;
  onChoose: (managerTypeId: number) => void;
}

/** In which of their roles the manager looks at people. */
export function ViewingAs({ managerTypes, chosenId, onChoose }: Props) {
  const { viewingAs } = texts().myReportees;
  return (
    <View style={styles.row}>
      <AppText numberOfLines={1} style={styles.label}>
        {viewingAs}
      </AppText>
      <PickerField
        shape="pill"
        text={managerTypes.find(({ managerTypeId }) => managerTypeId === chosenId)?.managerTypeName}
        data={managerTypes}
        displayValueKey="managerTypeName"
        idValueKey="managerTypeId"
        activeId={chosenId}
        accessibilityLabel={viewingAs}
        style={styles.picker}
        onItemSelect={({ managerTypeId }) => onChoose(managerTypeId)}
      />
    </View>
  );
}

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingBottom: 8, paddingHorizontal: 16 },
  label: { flex: 1 },
  picker: { width: '60%' },
});
