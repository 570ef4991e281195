import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import {
  APP_BUTTON_HEIGHT,
  APP_BUTTON_HORIZONTAL_PADDING,
  APP_BUTTON_SECONDARY_BORDER_RADIUS,
} from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { triggerHapticFeedback } from '@/platform/device/triggerHapticFeedback';

import { AnimatedTouchable } from './AnimatedTouchable';
import { RippleTouchable } from './RippleTouchable';
import { useQuizTheme } from './useQuizTheme';

export const AnimatedButtonType = { Primary: 'primary', Secondary: 'secondary' } as const;
export type AnimatedButtonType = (typeof AnimatedButtonType)[keyof typeof AnimatedButtonType];

const looks = {
  primary: { box: 'buttonBackground', text: 'buttonText', textType: TextType.SSEMIBOLD },
  secondary: { box: 'background', text: 'textColor', textType: TextType.SNORMAL },
} as const;

interface Props {
  type: AnimatedButtonType;
  title: string;
  onPress: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  /** A spinner in place of the title. The button still takes presses. */
  isLoading?: boolean;
  /** The title's colour by default. */
  spinnerColor?: string;
  numberOfLines?: number;
  disabled?: boolean;
  /** The platform's feedback in place of the shrinking. */
  disableAnimatedTouchable?: boolean;
}

/** The button of all the player's views. */
export function AnimatedButton({
  type,
  title,
  onPress,
  containerStyle,
  isLoading = false,
  spinnerColor,
  numberOfLines = 1,
  disabled = false,
  disableAnimatedTouchable = false,
}: Props) {
  const { colors } = useQuizTheme();
  const look = looks[type];
  const color = colors[look.text];
  const box = [styles.box, { backgroundColor: colors[look.box] }];

  const touchable = {
    disabled,
    'aria-busy': isLoading,
    'aria-label': title,
    onPress() {
      triggerHapticFeedback();
      onPress();
    },
    children: (
      <>
        {/* The title keeps its room under the spinner, so that the button keeps its size. */}
        <AppText
          type={look.textType}
          numberOfLines={numberOfLines}
          style={[styles.title, { color }, isLoading && styles.unseen]}
        >
          {title}
        </AppText>
        {isLoading && (
          <ActivityIndicator aria-hidden color={spinnerColor || color} style={StyleSheet.absoluteFill} />
        )}
      </>
    ),
  };

  return disableAnimatedTouchable ? (
    <RippleTouchable {...touchable} containerStyle={[containerStyle, box]} touchableStyle={styles.fill} />
  ) : (
    <AnimatedTouchable
      {...touchable}
      containerStyle={[box, styles.row, containerStyle, disabled && styles.disabled]}
    />
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: APP_BUTTON_SECONDARY_BORDER_RADIUS },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: APP_BUTTON_HEIGHT,
    paddingHorizontal: APP_BUTTON_HORIZONTAL_PADDING,
  },
  fill: { flexGrow: 1 },
  title: { flexShrink: 1, textAlign: 'center' },
  unseen: { opacity: 0 },
  disabled: { opacity: 0.5 },
});
