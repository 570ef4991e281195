import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { View } from 'react-native';

import { AppStatusBar, BarStyle } from '@/components/screen/AppStatusBar';
import { CommonStyles } from '@/components/styles/CommonStyles';

import { useQuizTheme } from './look/useQuizTheme';

interface Props {
  children: ReactNode;
  /** The theme's plain surface in place of the gradient. */
  isMask?: boolean;
}

export function QuizLayout({ children, isMask }: Props) {
  const { colors, isDark } = useQuizTheme();
  const { top, bottom, left, right } = useSafeAreaInsets();
  return (
    <LinearGradient
      testID="quiz-layout"
      colors={isMask ? [colors.background, colors.background] : colors.backgroundGradient}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={CommonStyles.flex}
    >
      <AppStatusBar barStyle={isDark ? BarStyle.LIGHT : BarStyle.DARK} androidBgColor={colors.background} />
      <View
        style={[
          CommonStyles.flex,
          { marginTop: top, marginBottom: bottom, marginHorizontal: Math.max(left, right) },
        ]}
      >
        {children}
      </View>
    </LinearGradient>
  );
}
