import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useMemo, useState } from 'react';
import { AccessibilityInfo, Animated, Easing, StyleSheet, View } from 'react-native';

import { isRTL } from '@/platform/direction/direction';
import { BAND_SHARE, type LightBandProps, SWEEP_MS } from './LightBandProps';

// One native animation moves every band there is.
const sweep = new Animated.Value(0);
let bandCount = 0;

async function startSweep() {
  const prefersStillness = await AccessibilityInfo.isReduceMotionEnabled();
  if (prefersStillness || bandCount === 0) return;
  Animated.loop(
    Animated.timing(sweep, {
      toValue: 1,
      duration: SWEEP_MS,
      easing: Easing.linear,
      useNativeDriver: true,
      isInteraction: false,
    }),
  ).start();
}

function joinSweep() {
  if (++bandCount === 1) void startSweep();
  return () => {
    if (--bandCount === 0) sweep.resetAnimation();
  };
}

export function LightBand({ colors }: LightBandProps) {
  const [width, setWidth] = useState(0);
  useEffect(joinSweep, []);

  const style = useMemo(() => {
    const way = isRTL() ? -width : width;
    const translateX = sweep.interpolate({ inputRange: [0, 1], outputRange: [-BAND_SHARE * way, way] });
    return { flex: 1, width: BAND_SHARE * width, transform: [{ translateX }] };
  }, [width]);

  return (
    <View style={StyleSheet.absoluteFill} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <Animated.View style={style}>
        <LinearGradient colors={colors} start={[0, 0]} end={[1, 0]} style={StyleSheet.absoluteFill} />
      </Animated.View>
    </View>
  );
}
