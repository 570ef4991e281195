import { View } from 'react-native';

import { PickerField } from '@/components/dialogs/PickerField';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';

export interface AnalysedField {
  fieldId: number;
  fieldName: string;
}

/** No field: the people one by one. */
export const ALL_REPORTEES: AnalysedField = { fieldId: 0, fieldName: 'All Reportees' };

interface Props {
  fields: AnalysedField[];
  chosen: AnalysedField;
  onChoose: (field: AnalysedField) => void;
}

/** How the manager's people are grouped. */
export function FieldPicker({ fields, chosen, onChoose }: Props) {
  return (
    <View style={[CommonStyles.readingColumn, styles.place]}>
      <PickerField
        text={chosen.fieldName}
        data={[ALL_REPORTEES, ...fields]}
        displayValueKey="fieldName"
        idValueKey="fieldId"
        activeId={chosen.fieldId}
        onItemSelect={onChoose}
      />
    </View>
  );
}

const styles = AppStyleSheet.create({
  place: { paddingTop: 8, paddingHorizontal: 16 },
});
