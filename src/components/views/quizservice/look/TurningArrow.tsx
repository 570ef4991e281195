import { useEffect, useState } from 'react';
import { Animated } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { runTiming } from '@/components/views/activities/carousel/runTiming';
import { AppImages } from '@/theme/AppImages';

import { useQuizTheme } from './useQuizTheme';

/** Points down, and up while what it belongs to is open. */
export function TurningArrow({ isOpen }: { isOpen: boolean }) {
  const { colors } = useQuizTheme();
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => runTiming(turn, isOpen ? 1 : 0, 200), [turn, isOpen]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });

  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <Glyph name={AppImages.downArrowSVG} size={18} color={colors.textColor} />
    </Animated.View>
  );
}
