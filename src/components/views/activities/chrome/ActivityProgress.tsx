import { useEffect, useState } from 'react';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  /** One for each item, from 0 to 100. */
  progressValues: number[];
  currentIndex?: number;
  color?: string;
  unfilledColor?: string;
  height?: number;
  borderRadius?: number;
  /** Of each bar. */
  style?: StyleProp<ViewStyle>;
}

const MOST_BARS = 10;

/** A thin bar for each item; for many items one bar of their average. */
export function ActivityProgress({
  progressValues,
  currentIndex = 0,
  color = Theme.WHITE,
  unfilledColor = Theme.GREY3,
  height = 2,
  borderRadius = 10,
  style,
}: Props) {
  const average = progressValues.reduce((sum, value) => sum + value, 0) / (progressValues.length || 1);
  const track = [styles.track, { height, borderRadius, backgroundColor: unfilledColor }, style];

  return (
    <View
      accessible
      role="progressbar"
      aria-label={texts().common.progressLabel}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(average)}
      style={styles.row}
    >
      {progressValues.length > MOST_BARS ? (
        <Bar value={average} color={color} style={track} />
      ) : (
        progressValues.map((value, index) => (
          <Bar
            key={index}
            value={value}
            color={index === currentIndex ? Theme.SUCCESS : color}
            style={track}
          />
        ))
      )}
    </View>
  );
}

function Bar({ value, color, style }: { value: number; color: string; style: StyleProp<ViewStyle> }) {
  const [filled] = useState(() => new Animated.Value(value));
  useEffect(() => {
    // The native driver can't move a width.
    const spring = Animated.spring(filled, { toValue: value, bounciness: 0, useNativeDriver: false });
    spring.start();
    return () => spring.stop();
  }, [filled, value]);

  const width = filled.interpolate({
    inputRange: [0, 100],
    outputRange: ['0%', '100%'],
    extrapolate: 'clamp',
  });
  return (
    <View testID="activityProgressBar" style={style}>
      <Animated.View style={[styles.fill, { width, backgroundColor: color }]} />
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  row: { alignSelf: 'stretch', flexDirection: 'row', gap: 3, paddingHorizontal: 2 },
  track: { flex: 1, overflow: 'hidden' },
  fill: { height: '100%' },
});
