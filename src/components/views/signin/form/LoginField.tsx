import { useState, type PropsWithChildren, type ReactNode } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTextInput, type AppTextInputProps } from '@/components/text/AppTextInput';
import { AppConfig } from '@/core/AppConfig';
import { brandOn, visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** What an edition lays over the usual look of a field. */
export interface FieldLook {
  titleType?: TextType;
  title?: StyleProp<TextStyle>;
  /** Ground, border and corners. */
  box?: StyleProp<ViewStyle>;
  inputType?: TextType;
  /** The typed text's colour, the field's height and padding. */
  input?: StyleProp<TextStyle>;
  /** For a ground on which the accent colour can't be seen. */
  selectionColor?: string;
}

export interface LoginFieldProps extends AppTextInputProps {
  title: string;
  look?: FieldLook;
  /** Stands in the box, before what is typed. */
  prefix?: ReactNode;
}

/** A titled field for a credential. Its children stand at its end. */
export function LoginField({
  title,
  look = {},
  prefix,
  children,
  ...input
}: PropsWithChildren<LoginFieldProps>) {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={styles.field}>
      <AppText type={look.titleType ?? TextType.SEMIBOLD} style={look.title} aria-hidden>
        {title}
      </AppText>
      <View style={[styles.box, look.box, isFocused && styles.focused]}>
        {prefix}
        <AppTextInput
          aria-label={title}
          type={look.inputType ?? TextType.MNORMAL}
          maxLength={150}
          autoCapitalize="none"
          autoCorrect={false}
          contextMenuHidden
          selectionColor={look.selectionColor ?? visibleOn(Theme.WHITE, AppConfig.textInputSelectionColor)}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          style={[styles.input, look.input]}
          {...input}
        />
        {children}
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;
const focusColor = brandOn(Theme.WHITE);

const styles = AppStyleSheet.create({
  field: { gap: 4 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Theme.BORDER,
    backgroundColor: Theme.WHITE,
  },
  focused: { borderColor: focusColor, boxShadow: `0 0 0 1px ${focusColor}` },
  input: { flex: 1, minHeight: 46, paddingHorizontal: 12, borderRadius: 4 },
});
