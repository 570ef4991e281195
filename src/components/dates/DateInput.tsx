/*
 * Writes the current value in a box and opens the calendar dialogue through a ref. It keeps no
 * copy of the value: a confirmed choice goes straight to the caller's `onChange`, and the box
 * changes only when the caller passes the new value back.
 */
import { useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { Glyph } from '@/components/images/Glyph';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { DateUtils } from '@/core/base/DateUtils';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { visibleAnywhere } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { DatePickerModal, type DatePickerProps } from './DatePickerModal';

/**
 * The union inside `DatePickerProps` ties `mode` to the types of `value` and `onChange`: a range
 * can't be given a single date.
 */
type DateInputProps = DatePickerProps & {
  placeholder?: string;
  /** The pattern in which the value is written. */
  format?: string;
  /** In place of opening the calendar: to say what must be filled in first. */
  onPress?: () => void;
  /** The box. */
  style?: StyleProp<ViewStyle>;
};

/** A box that shows a date, a month or a range of days, and opens the calendar to change it. */
export function DateInput({
  placeholder = texts().common.select,
  format,
  onPress,
  style,
  ...picker
}: DateInputProps) {
  const calendar = useRef<ModalHandle>(null);
  // Read from `picker` rather than taken out of it, since the modal needs them too.
  const { label, mode, value } = picker;
  // Without a `format`, 31 January 2025 reads "31 Jan 2025", or "Jan, 2025" when a month is
  // picked.
  const write = (date: Date) =>
    DateUtils.formatDate(date, format ?? (mode === 'month' ? 'MMM, YYYY' : 'D MMM YYYY'));

  let text = placeholder;
  // The value's own type decides here, not `mode`: whatever isn't a `Date` is written as a range
  // with both ends.
  if (value) text = value instanceof Date ? write(value) : `${write(value.from)} – ${write(value.to)}`;

  // The label above the box is hidden from screen readers because the box's own label begins with
  // it. A given `onPress` replaces the opening of the calendar altogether.
  return (
    <View>
      {label ? (
        <AppText aria-hidden type={TextType.SMEDIUM} style={styles.label}>
          {label}
        </AppText>
      ) : null}
      <AppTouchable
        aria-label={label ? `${label}, ${text}` : text}
        style={[CommonStyles.fieldBox, style]}
        onPress={onPress ?? (() => calendar.current?.open())}
      >
        <Glyph name={AppImages.calendarView} size={20} />
        <AppText numberOfLines={linesInLargeFont(2)} style={[styles.text, !value && styles.placeholder]}>
          {text}
        </AppText>
        <Glyph name={AppImages.downArrowSVG} size={16} />
      </AppTouchable>
      <DatePickerModal {...picker} ref={calendar} />
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({
  label: { marginBottom: 4, color: visibleAnywhere(Theme.NEUTRALCOLOR) },
  text: { flex: 1, paddingVertical: 4 },
  placeholder: { color: Theme.TEXTCOLORNINE },
});
