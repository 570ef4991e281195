import { StyleSheet, View } from 'react-native';

import { PickerField } from '@/components/dialogs/PickerField';
import { AppText } from '@/components/text/AppText';
import type { DateValue } from '@/core/base/dates';
import { DateUtils } from '@/core/base/DateUtils';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  months: DateValue[];
  selected: number;
  onChoose: (index: number) => void;
}

/** The month whose transactions are shown. */
export function MonthPicker({ months, selected, onChoose }: Props) {
  const options = months.map((month) => ({ display: DateUtils.formatDate(month, 'MMMM YYYY') }));
  const { wallet, common } = texts();
  return (
    <PickerField
      testID="month"
      shape="pill"
      text={options[selected]?.display}
      data={options}
      activeIndex={selected}
      accessibilityLabel={wallet.selectMonth}
      backdropColor={Theme.BLACK}
      backdropContent={
        <View style={styles.backdrop}>
          <AppText style={styles.backdropText}>{common.dropdownSelectAnyone}</AppText>
        </View>
      }
      style={styles.chip}
      onItemSelect={(_, index) => onChoose(index)}
    />
  );
}

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({
  chip: { flexShrink: 1 },
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 64 },
  backdropText: { color: Theme.WHITE },
});
