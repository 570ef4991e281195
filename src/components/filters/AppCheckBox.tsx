import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppView } from '@/components/motion/AppView';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, type TextType } from '@/components/text/AppText';
import { InfoTooltip } from '@/components/tooltip/InfoTooltip';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { AppImages } from '@/theme/AppImages';
import { visibleAnywhere } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

export interface AppCheckBoxProps {
  isChecked: boolean;
  /** With the state before the tap: the owner flips it. */
  onPress: (wasChecked: boolean) => void;
  /** The label, before or after the mark in reading order. */
  leftText?: string;
  rightText?: string;
  /** For a mark without a label. */
  accessibilityLabel?: string;
  textType?: TextType;
  textStyle?: StyleProp<TextStyle>;
  numberOfLines?: number;
  /** Off, the mark is a round radio button. */
  multiSelectOptionEnabled?: boolean;
  checkBoxColor?: string;
  disabled?: boolean;
  /** Shown in a tooltip behind the information glyph, also while the row is disabled. */
  infoMessage?: string;
  showAnimation?: boolean;
  style?: StyleProp<ViewStyle>;
}

const marks = {
  checkbox: { on: AppImages.checkedSVG, off: AppImages.unCheckedSVG, size: 24 },
  radio: { on: AppImages.radioSelectedSVG, off: AppImages.radioUnSelectedSVG, size: 22 },
};

/** A row with a check box or a radio button. */
export function AppCheckBox({
  isChecked,
  onPress,
  leftText,
  rightText,
  accessibilityLabel,
  textType,
  textStyle,
  numberOfLines = 1,
  multiSelectOptionEnabled = true,
  checkBoxColor = visibleAnywhere(CurrentTheme.Theme.ACCENTCOLOR),
  disabled = false,
  infoMessage,
  showAnimation = true,
  style,
}: AppCheckBoxProps) {
  const role = multiSelectOptionEnabled ? 'checkbox' : 'radio';
  const { on, off, size } = marks[role];

  const label = (text?: string) =>
    text ? (
      <AppText type={textType} numberOfLines={numberOfLines} style={[styles.label, textStyle]}>
        {text}
      </AppText>
    ) : null;

  return (
    <View style={styles.row}>
      <AppTouchable
        role={role}
        aria-checked={isChecked}
        aria-label={accessibilityLabel}
        disabled={disabled}
        style={[styles.row, styles.touchable, style]}
        onPress={() => onPress(isChecked)}
      >
        {label(leftText)}
        <AppView
          animate={showAnimation}
          animation={isChecked ? 'fadeIn' : 'bounceIn'}
          duration={isChecked ? 1500 : 1000}
        >
          <Glyph
            name={isChecked ? on : off}
            size={size}
            color={disabled ? CurrentTheme.Theme.PALEGREY : checkBoxColor}
          />
        </AppView>
        {label(rightText)}
      </AppTouchable>
      {/* Beside the touchable: inside a disabled one, a screen reader couldn't reach it. */}
      {infoMessage ? (
        <View style={styles.info}>
          <InfoTooltip text={infoMessage} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  touchable: { flexGrow: 1, flexShrink: 1, minWidth: TOUCH_TARGET, minHeight: TOUCH_TARGET, gap: 12 },
  label: { flexGrow: 1, flexShrink: 1, minWidth: 0, paddingVertical: 4 },
  info: { paddingEnd: 16 },
});
