import { type Ref, use } from 'react';
import { Platform, TextInput, type TextInputProps } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { noFocusRing } from '@/components/styles/CommonStyles';
import { type AutomationProps, ComponentType } from '@/components/touch/automationIds';
import { IsClosing } from '@/components/touch/IsClosing';
import { AppConfig } from '@/core/AppConfig';
import { withLatinDigits } from '@/core/base/latinDigits';
import { useIsStartCovered } from '@/platform/app/startCover';
import { isRTL } from '@/platform/direction/direction';
import { addAlphaToColor, brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { LARGEST_FONT_SCALE } from './fontScale';
import { stylesOfType, TextType } from './textTypes';

export interface AppTextInputProps extends TextInputProps, AutomationProps {
  ref?: Ref<TextInput>;
  type?: TextType;
  /** Of the cursor too. */
  selectionColor?: string;
}

const NUMBER_PADS = /^(numeric|decimal|tel|number-pad|decimal-pad|phone-pad)$/;

/**
 * The bare input in the app's font. The box around it, and how that shows the focus, is the caller's. One for numbers
 * gives them in digits that a server can read.
 */
export function AppTextInput({
  type = TextType.NORMAL,
  selectionColor = brandOn(Theme.WHITE),
  style,
  uniqueId = '',
  generateAutomationId,
  autoFocus,
  onChangeText,
  ...inputProps
}: AppTextInputProps) {
  const isForNumbers = NUMBER_PADS.test(inputProps.inputMode ?? inputProps.keyboardType ?? '');
  const isClosing = use(IsClosing);
  const mustWait = useIsStartCovered() && !!autoFocus;
  return (
    <TextInput
      // An input takes the focus only as it appears: once the keyboard may come up, it appears anew.
      key={String(mustWait)}
      autoFocus={autoFocus && !mustWait}
      allowFontScaling={AppConfig.allowFontScaling}
      maxFontSizeMultiplier={LARGEST_FONT_SCALE}
      placeholderTextColor={Theme.TEXTCOLORNINE}
      testID={generateAutomationId?.(uniqueId, ComponentType.TEXT_INPUT)}
      {...selectionIn(selectionColor)}
      {...inputProps}
      onChangeText={isForNumbers ? (text) => onChangeText?.(withLatinDigits(text)) : onChangeText}
      onSubmitEditing={isClosing ? undefined : inputProps.onSubmitEditing}
      style={[stylesOfType(type).font, styles.input, inputProps.multiline && styles.multiline, style]}
    />
  );
}

const { Theme } = CurrentTheme;

const selectionIn = (color: string) =>
  Platform.select<TextInputProps>({
    ios: { selectionColor: color },
    // Android paints the selection as given, where iOS thins it by itself.
    android: {
      selectionColor: addAlphaToColor(color, 0.3),
      selectionHandleColor: color,
      cursorColor: color,
      underlineColorAndroid: Theme.TRANSPARENT,
    },
  });

const styles = AppStyleSheet.create({
  input: {
    color: Theme.TEXTCOLOR,
    padding: 0,
    minWidth: 0,
    // Unlike a text, an input doesn't swap its sides by itself.
    textAlign: isRTL() ? 'right' : 'left',
    ...noFocusRing,
    ...Platform.select({ web: { caretColor: brandOn(Theme.WHITE), textOverflow: 'ellipsis' } as object }),
  },
  // On phones it grows with its text by itself.
  multiline: { verticalAlign: 'top', ...Platform.select({ web: { fieldSizing: 'content' } as object }) },
});
