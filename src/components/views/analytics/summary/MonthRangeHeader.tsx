import { StyleSheet, View } from 'react-native';

import { DateInput } from '@/components/dates/DateInput';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { fontScale } from '@/components/text/fontScale';
import { texts } from '@/language/texts';

import { type MonthRange, withTimeOf } from './monthRange';

const FORMAT = "MMMM' YY";
const EARLIEST = new Date(1970, 0, 1);

interface Props {
  range: MonthRange;
  onChange: (range: MonthRange) => void;
}

/** From when to when a report counts. */
export function MonthRangeHeader({ range, onChange }: Props) {
  const { from, to, confirmations } = range;
  const { fromMonth, toMonth } = texts().peopleAnalytics;
  const confirm = (bound: Partial<MonthRange>) =>
    onChange({ ...range, ...bound, confirmations: confirmations + 1 });

  const isStacked = fontScale() > 1.4;
  const place = !isStacked && CommonStyles.flex;

  return (
    <View style={[CommonStyles.readingColumn, styles.range, !isStacked && styles.row]}>
      <View style={place}>
        <DateInput
          label={fromMonth}
          style={styles.box}
          format={FORMAT}
          value={from}
          minDate={EARLIEST}
          maxDate={to}
          onChange={(day) => confirm({ from: withTimeOf(from, day) })}
        />
      </View>
      <View style={place}>
        <DateInput
          label={toMonth}
          style={styles.box}
          format={FORMAT}
          value={to}
          minDate={from}
          maxDate={new Date()}
          onChange={(day) => confirm({ to: withTimeOf(to, day) })}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  range: { gap: 10, paddingTop: 12, paddingHorizontal: 16 },
  row: { flexDirection: 'row' },
  // Leaves a narrow phone the room for "September' 26".
  box: { gap: 4, paddingHorizontal: 8 },
});
