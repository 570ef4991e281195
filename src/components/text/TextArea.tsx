import { useState } from 'react';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AppTextInput, type AppTextInputProps } from './AppTextInput';

/** A field of several lines in its box. It grows with its text up to a `maxHeight`, and then scrolls. */
export function TextArea({ style, onFocus, onBlur, ...input }: AppTextInputProps) {
  const [hasFocus, setHasFocus] = useState(false);
  const isResting = input.editable === false || input.readOnly;
  return (
    <AppTextInput
      autoCorrect
      {...input}
      multiline
      style={[styles.field, style, hasFocus && styles.focused, isResting && styles.resting]}
      onFocus={(event) => {
        setHasFocus(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setHasFocus(false);
        onBlur?.(event);
      }}
    />
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  field: {
    paddingHorizontal: 12,
    // iOS ignores `paddingVertical` at the top of a field of several lines.
    paddingTop: 12,
    paddingBottom: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Theme.BORDER,
    backgroundColor: Theme.WHITE,
  },
  focused: { borderColor: brandOn(Theme.WHITE) },
  resting: { borderColor: Theme.BORDER, backgroundColor: Theme.GREY6 },
});
