import { useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

import { AppTouchable, type AppTouchableProps } from '@/components/touch/AppTouchable';
import { runTiming } from '@/components/views/activities/carousel/runTiming';
import { triggerHapticFeedback } from '@/platform/device/triggerHapticFeedback';

import { QuizCommonStyles } from './QuizCommonStyles';
import { useQuizTheme } from './useQuizTheme';

interface Props extends Omit<AppTouchableProps, 'style' | 'onPress' | 'onPressIn' | 'onPressOut' | 'ref'> {
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

const ScalingTouchable = Animated.createAnimatedComponent(AppTouchable);
const easeIn = Easing.bezier(0.42, 0, 1, 1);

/** Shrinks under the finger. Disabled, it looks the same and takes no touches. */
export function AnimatedTouchable({ onPress, containerStyle, ...touchable }: Props) {
  const { colors } = useQuizTheme();
  const [scale] = useState(() => new Animated.Value(1));

  return (
    <ScalingTouchable
      {...touchable}
      noFeedback
      style={[QuizCommonStyles(colors).shadow, containerStyle, { transform: [{ scale }] }]}
      onPressIn={() => {
        triggerHapticFeedback();
        runTiming(scale, 0.9, 225, easeIn);
      }}
      onPressOut={() => runTiming(scale, 1, 200)}
      onPress={() => onPress?.()}
    />
  );
}
