import type { Ref } from 'react';
import type { TextInput } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppTextInput, type AppTextInputProps } from '@/components/text/AppTextInput';
import { CurrentTheme } from '@/theme/CurrentTheme';

const LONGEST_COMMENT = 3000;

interface Props extends Pick<AppTextInputProps, 'value' | 'editable' | 'autoFocus' | 'onChangeText'> {
  ref?: Ref<TextInput>;
  placeholder: string;
}

/** Grows with the comment up to a limit, and then scrolls. */
export function CommentField(props: Props) {
  return (
    <AppTextInput
      {...props}
      multiline
      autoCorrect
      aria-label={props.placeholder}
      maxLength={LONGEST_COMMENT}
      style={styles.field}
    />
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  field: {
    flex: 1,
    minHeight: TOUCH_TARGET,
    maxHeight: 120,
    paddingHorizontal: 16,
    // iOS ignores `paddingVertical` at the top of a field of several lines.
    paddingTop: 12,
    paddingBottom: 12,
    borderWidth: 1,
    borderRadius: TOUCH_TARGET / 2,
    borderColor: Theme.BORDER2,
    backgroundColor: Theme.WHITE,
  },
});
