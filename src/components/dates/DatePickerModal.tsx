/*
 * Holds a choice in a dialogue until it is confirmed. Taps in the calendar change only the local
 * `selection`; `confirm` turns it into a date or a range within the bounds and passes it to
 * `onChange`, while the cancel button just closes the box. Times of day are settled on confirming,
 * so until then the selection may hold them as they came.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ChoiceButtons } from '@/components/dialogs/ChoiceButtons';
import { ModalBox, type ModalRef } from '@/components/dialogs/ModalBox';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { Calendar } from './Calendar';
import {
  type DateBounds,
  type DateRange,
  endOfDay,
  extendRange,
  keepWithin,
  type Selection,
  startOf,
} from './calendarRules';

/** A date is the start of its day or month, a range ends with its last day; neither ever leaves the bounds. */
type Choice =
  | { mode?: 'date' | 'month'; value?: Date; onChange: (date: Date) => void }
  | { mode: 'range'; value?: DateRange; onChange: (range: DateRange) => void };

export type DatePickerProps = Choice &
  DateBounds & {
    /** What is asked for. */
    label?: string;
    cancelText?: string;
  };

/** The calendar in a dialogue. `onChange` is told only of a confirmed choice. */
export function DatePickerModal({ ref, ...picker }: DatePickerProps & { ref: ModalRef }) {
  return (
    <ModalBox ref={ref} accessibilityLabel={picker.label} style={styles.box}>
      <DatePicker {...picker} onDone={() => ref.current?.close()} />
    </ModalBox>
  );
}

// It exists only while the box is open, so every opening starts from `value`.
function DatePicker(props: DatePickerProps & { onDone: () => void }) {
  // `props` is also kept whole, so that a test of `props.mode` tells TypeScript which `value` and
  // `onChange` go with it.
  const { label, cancelText = texts().common.cancelText, minDate, maxDate, onDone } = props;
  const bounds = { minDate, maxDate };
  const unit = props.mode === 'month' ? 'month' : 'day';
  // A single date begins at today if there is no value, so it can be confirmed without a tap. A
  // range without a value begins empty.
  const [selection, setSelection] = useState<Selection>(() =>
    props.mode === 'range' ? (props.value ?? {}) : { from: keepWithin(props.value ?? new Date(), bounds) },
  );

  function confirm() {
    onDone();
    // A range in which nothing was tapped closes the box without calling `onChange`.
    if (!selection.from) return;
    // The start of a day or month can fall before `minDate`: with 10 March at noon as the
    // earliest, choosing March gives 10 March at noon, not the 1st.
    const from = startOf(selection.from, unit, bounds);
    // A single tap makes a range of one day: 5 June alone ends at 23:59:59.999 that day, or at
    // `maxDate` if that comes sooner.
    if (props.mode === 'range') props.onChange({ from, to: endOfDay(selection.to ?? from, bounds) });
    else props.onChange(from);
  }

  return (
    <>
      <ScrollView bounces={false} contentContainerStyle={styles.calendar}>
        {label ? (
          <AppText role="heading" type={TextType.SSEMIBOLD} style={styles.label}>
            {label}
          </AppText>
        ) : null}
        <Calendar
          picks={unit}
          selection={selection}
          bounds={bounds}
          onPick={(date) =>
            setSelection(props.mode === 'range' ? extendRange(selection, date) : { from: date })
          }
        />
      </ScrollView>
      <View style={styles.buttons}>
        <ChoiceButtons
          textType={TextType.SEMIBOLD}
          negative={{ title: cancelText, onPress: onDone }}
          positive={{ title: texts().common.confirm, onPress: confirm }}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  box: { maxWidth: 360 },
  calendar: { padding: 8 },
  label: { paddingTop: 8, paddingHorizontal: 12, color: CurrentTheme.Theme.NEUTRALCOLOR },
  buttons: { padding: 16, paddingTop: 4 },
});
