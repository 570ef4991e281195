import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { QuizText } from '@/components/views/quizservice/look/QuizText';
import { useQuizTheme } from '@/components/views/quizservice/look/useQuizTheme';

interface Props {
  label: string;
  isSelected: boolean;
  onSelect: () => void;
}

export function LanguageRadioItem({ label, isSelected, onSelect }: Props) {
  const { colors } = useQuizTheme();
  const color = isSelected ? colors.successColor : colors.textColor;
  return (
    <AppTouchable role="radio" aria-checked={isSelected} style={styles.row} onPress={onSelect}>
      <View style={[styles.mark, { borderColor: color }]}>{isSelected && <GrowingDot color={color} />}</View>
      <QuizText style={styles.label}>{label}</QuizText>
    </AppTouchable>
  );
}

function GrowingDot({ color }: { color: string }) {
  const [scale] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const growth = Animated.timing(scale, {
      toValue: 1,
      duration: 300,
      easing: Easing.out(Easing.ease),
      useNativeDriver: false,
    });
    growth.start();
    return () => growth.stop();
  }, [scale]);
  return <Animated.View style={[styles.dot, { backgroundColor: color, transform: [{ scale }] }]} />;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: 16,
  },
  mark: {
    width: 18,
    height: 18,
    borderRadius: 9,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 9, height: 9, borderRadius: 4.5 },
  label: { flexShrink: 1 },
});
