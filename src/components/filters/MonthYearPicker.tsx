/*
 * Lets the user pick a range of months with two inputs that limit each other. The range belongs to
 * the parent: each change returns a copy with one end replaced, and the new bounds follow from the
 * next render.
 */
import { StyleSheet, View } from 'react-native';

import { DateInput } from '@/components/dates/DateInput';
import { AppAlert } from '@/components/dialogs/AppAlert';
import { texts } from '@/language/texts';

import type { MonthRange } from './FilterCategory';

interface Props {
  range: MonthRange;
  customRangeMinYear?: number;
  onChange: (range: MonthRange) => void;
}

/**
 * Months count from 1 here but from 0 in `Date`, so March 2025 becomes `new Date(2025, 2)`.
 * Without a year there is no date, and a year alone means its January.
 */
const firstOf = (year?: number, month = 1) => (year ? new Date(year, month - 1) : undefined);

/** The first and the last month of a period that has already begun. */
export function MonthYearPicker({ range, customRangeMinYear, onChange }: Props) {
  const from = firstOf(range.fromYear, range.fromMonth);
  // Undefined until chosen; the first input is then bounded by today instead.
  const to = firstOf(range.toYear, range.toMonth);
  const today = new Date();
  const { leaderBoard, filter, common } = texts();
  const shared = { mode: 'month', cancelText: common.abortText, style: styles.box } as const;

  // The start can't pass the chosen end, nor the end precede the start. While no start is chosen,
  // pressing the second input shows a message asking for it.
  return (
    <View style={styles.picker}>
      <DateInput
        {...shared}
        label={leaderBoard.fromPeriod}
        placeholder={leaderBoard.fromTimePeriod}
        value={from}
        minDate={firstOf(customRangeMinYear || 1970)}
        maxDate={to ?? today}
        onChange={(date) =>
          onChange({ ...range, fromMonth: date.getMonth() + 1, fromYear: date.getFullYear() })
        }
      />
      <DateInput
        {...shared}
        label={leaderBoard.toPeriod}
        placeholder={leaderBoard.toTimePeriod}
        value={to}
        minDate={from}
        maxDate={today}
        onPress={from ? undefined : () => AppAlert.show({ message: filter.selectFromPeriodFirst })}
        onChange={(date) => onChange({ ...range, toMonth: date.getMonth() + 1, toYear: date.getFullYear() })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { maxWidth: 320, gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
  box: { borderRadius: 22 },
});
