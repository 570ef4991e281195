import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { APP_BUTTON_HEIGHT, APP_BUTTON_HORIZONTAL_PADDING } from '@/components/styles/CommonStyles';
import { AppTouchable, type AppTouchableProps } from '@/components/touch/AppTouchable';
import { triggerHapticFeedback } from '@/platform/device/triggerHapticFeedback';

import { QuizCommonStyles } from './QuizCommonStyles';
import { useQuizTheme } from './useQuizTheme';

interface Props extends Omit<AppTouchableProps, 'style' | 'onPress' | 'testID'> {
  uniqueKey?: string | number;
  onPress?: () => void;
  touchableStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A button's surface, which keeps the platform's feedback inside its corners. */
export function RippleTouchable({
  uniqueKey = '1',
  onPress,
  touchableStyle,
  containerStyle,
  ...touchable
}: Props) {
  const { colors } = useQuizTheme();
  return (
    <View
      testID={`touchable-ripple-container-${uniqueKey}`}
      style={[
        styles.surface,
        { backgroundColor: colors.background },
        QuizCommonStyles(colors).shadow,
        containerStyle,
        touchable.disabled && styles.disabled,
      ]}
    >
      <AppTouchable
        {...touchable}
        testID={`touchable-${uniqueKey}`}
        hitSlop={25}
        style={[styles.touchable, touchableStyle]}
        onPress={() => {
          triggerHapticFeedback();
          onPress?.();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  surface: { overflow: 'hidden', zIndex: 10 },
  disabled: { opacity: 0.5 },
  touchable: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: APP_BUTTON_HEIGHT,
    paddingHorizontal: APP_BUTTON_HORIZONTAL_PADDING,
  },
});
