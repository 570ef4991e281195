import { useEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';

import { useNativeDriver } from '@/components/motion/viewAnimations';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { useIsStartCovered } from '@/platform/app/startCover';
import { CurrentTheme } from '@/theme/CurrentTheme';

const RUN_BACK_MS = 200;

interface Props {
  isRunning: boolean;
  duration: number;
  onFilled?: () => void;
}

/** Fills from the middle outwards while an activity is about to start, and runs back when that is called off. */
export function AutoStartLine({ isRunning: isWanted, duration, onFilled }: Props) {
  const isRunning = !useIsStartCovered() && isWanted;
  const [filled] = useState(() => new Animated.Value(0));
  const report = useLatestCallback(() => onFilled?.());

  useEffect(() => {
    const animation = Animated.timing(filled, {
      toValue: isRunning ? 1 : 0,
      duration: isRunning ? duration : RUN_BACK_MS,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver,
    });
    animation.start(({ finished }) => {
      if (finished && isRunning) report();
    });
    return () => animation.stop();
  }, [isRunning, duration, filled, report]);

  return (
    <View testID="auto-start-line" style={styles.track}>
      <Animated.View style={[styles.line, { transform: [{ scaleX: filled }] }]} />
    </View>
  );
}

const styles = AppStyleSheet.create({
  track: { position: 'absolute', bottom: 0, start: 0, end: 0, pointerEvents: 'none' },
  line: { height: 3, backgroundColor: CurrentTheme.Theme.PRIMARYCOLOR },
});
