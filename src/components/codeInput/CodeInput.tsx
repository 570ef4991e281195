import { useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View, type TextInput } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTextInput } from '@/components/text/AppTextInput';
import { useIsStartCovered } from '@/platform/app/startCover';
import { dirProps } from '@/platform/direction/direction';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { readCode } from './readCode';

interface Props {
  /** What a screen reader calls the field. */
  label: string;
  length: number;
  value: string;
  onChange: (code: string) => void;
  /** The keyboard's key. */
  onSubmit?: () => void;
  /** Digits only, on the numeric keypad: on by default. */
  isNumeric?: boolean;
  /** Takes the focus when it appears, and whenever it stops being read-only. */
  autoFocus?: boolean;
  readOnly?: boolean;
  isWrong?: boolean;
  /** For a code that others in the room shouldn't read. */
  isMasked?: boolean;
  testID?: string;
}

/**
 * A one-time code, a box for each character, from left to right in every language.
 * One unseen field lies over the boxes: pasting, a code offered from a text message and screen readers need that.
 */
export function CodeInput(props: Props) {
  const { label, length, value, onChange, onSubmit, isNumeric = true, autoFocus, readOnly, isWrong } = props;
  const input = useRef<TextInput>(null);
  const [isFocused, setIsFocused] = useState(false);
  const current = isFocused && !readOnly ? Math.min(value.length, length - 1) : undefined;

  const takesFocus = !useIsStartCovered() && autoFocus && !readOnly;
  useEffect(() => {
    if (takesFocus) input.current?.focus();
  }, [takesFocus]);

  function edit(text: string) {
    const code = readCode(text, value, { length, isNumeric, isWrong });
    if (code !== value) onChange(code);
  }

  return (
    <View {...dirProps('ltr', [styles.frame, { maxWidth: length * (BOX + GAP) - GAP }])}>
      <View aria-hidden style={[styles.row, length > 6 && styles.narrowRow]}>
        {Array.from({ length }, (_, index) => (
          <View
            key={index}
            style={[
              styles.box,
              index === current && styles.current,
              isWrong && styles.wrong,
              isWrong && index === current && styles.wrongAndCurrent,
              readOnly && styles.locked,
            ]}
          >
            <AppText type={TextType.XXLBOLD} allowFontScaling={false}>
              {value[index] && (props.isMasked ? '•' : value[index])}
            </AppText>
            {index === current && !value[index] && <View style={styles.caret} />}
          </View>
        ))}
      </View>
      <AppTextInput
        ref={input}
        aria-label={label}
        testID={props.testID}
        value={value}
        onChangeText={edit}
        readOnly={readOnly}
        inputMode={isNumeric ? 'numeric' : 'text'}
        autoComplete={Platform.OS === 'android' ? 'sms-otp' : 'one-time-code'}
        autoCapitalize="none"
        autoCorrect={false}
        caretHidden
        enterKeyHint="next"
        submitBehavior={onSubmit ? 'submit' : 'blurAndSubmit'}
        onSubmitEditing={() => onSubmit?.()}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[StyleSheet.absoluteFill, styles.unseen]}
      />
    </View>
  );
}

const { Theme } = CurrentTheme;
const brand = brandOn(Theme.WHITE);
const BOX = 56;
const GAP = 12;

const styles = AppStyleSheet.create({
  frame: { width: '100%', alignSelf: 'center' },
  row: { flexDirection: 'row', gap: GAP },
  narrowRow: { gap: 4 },
  box: {
    flex: 1,
    height: BOX,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Theme.BORDER,
    backgroundColor: Theme.WHITE,
  },
  current: { borderColor: brand, boxShadow: `0 0 0 1px ${brand}` },
  wrong: { borderColor: Theme.ALERT },
  wrongAndCurrent: { boxShadow: `0 0 0 1px ${Theme.ALERT}` },
  locked: { backgroundColor: Theme.PALEGREYTHREE },
  caret: { position: 'absolute', width: 2, height: 24, backgroundColor: brand },
  // iOS gives no touches to a view that is wholly clear. The text is tiny, so that every tap lands behind it.
  unseen: { opacity: 0.02, color: Theme.TRANSPARENT, fontSize: 1, textAlign: 'left' },
});
