import { useEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { useNativeDriver } from '@/components/motion/viewAnimations';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { outlines } from './outlines';
import { Bars, usePageWidth } from './shapes';
import { ShimmerView } from './ShimmerView';

export function PeopleAnalyticsPlaceholder() {
  const page = usePageWidth();
  return (
    <View style={[outlines.card, outlines.place, styles.card]}>
      <View style={styles.line}>
        <View style={styles.person}>
          <Bars widths={[page / 2.2, page / 3.2]} />
          <View style={styles.line}>
            <ShimmerView width={page / 8.2} />
            <ShimmerView width={page / 6.2} />
          </View>
        </View>
        <View style={styles.score}>
          <TurningRing />
          <ShimmerView width={page / 8.2} />
        </View>
      </View>
      {[0, 1].map((row) => (
        <View key={row} style={styles.line}>
          <Statistic />
          <Statistic />
        </View>
      ))}
    </View>
  );
}

function Statistic() {
  return (
    <View style={[styles.line, styles.statistic]}>
      <View style={styles.disc} />
      <Bars widths={[100]} />
    </View>
  );
}

function TurningRing() {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const turning = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: 1000,
        easing: Easing.linear,
        isInteraction: false,
        useNativeDriver,
      }),
    );
    turning.start();
    return () => turning.stop();
  }, [turn]);

  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  const ring = { cx: 30, cy: 30, r: 27, fill: 'none', strokeWidth: 6 };
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <Svg width={60} height={60}>
        <Circle {...ring} stroke={Theme.SILVER} />
        <Circle
          {...ring}
          stroke={Theme.WHITE}
          strokeWidth={4}
          strokeLinecap="round"
          strokeDasharray="24 200"
        />
      </Svg>
    </Animated.View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: { padding: 16, gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  person: { flex: 1, gap: 8 },
  score: { alignItems: 'center', gap: 8 },
  statistic: { flex: 1 },
  disc: {
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: addAlphaToColor(Theme.PRIMARYCOLOR, 0.05),
  },
});
