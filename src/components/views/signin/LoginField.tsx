import { useState, type PropsWithChildren } from 'react';
import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTextInput, type AppTextInputProps } from '@/components/text/AppTextInput';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** A titled field for a credential. Its children stand at its end. */
export function LoginField({
  title,
  children,
  ...input
}: PropsWithChildren<AppTextInputProps & { title: string }>) {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={styles.field}>
      <AppText type={TextType.SEMIBOLD} aria-hidden>
        {title}
      </AppText>
      <View style={[styles.box, isFocused && styles.focused]}>
        <AppTextInput
          aria-label={title}
          type={TextType.MNORMAL}
          maxLength={150}
          autoCapitalize="none"
          autoCorrect={false}
          contextMenuHidden
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          style={styles.input}
          {...input}
        />
        {children}
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;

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
  focused: { borderColor: Theme.PRIMARYCOLOR, boxShadow: `0 0 0 1px ${Theme.PRIMARYCOLOR}` },
  input: { flex: 1, minHeight: 46, paddingHorizontal: 12, borderRadius: 4 },
});
