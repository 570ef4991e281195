import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { useNativeDriver } from '@/components/motion/viewAnimations';
import { CurrentTheme } from '@/theme/CurrentTheme';

const SWEEP_MS = 1500;
const LINE_INSET = 16;

/** Dims the picture but for a square with marked corners, through which a line sweeps. */
export function ScanFrame({ size }: { size: number }) {
  const [translateY] = useState(() => new Animated.Value(LINE_INSET));

  useEffect(() => {
    const sweep = (toValue: number) =>
      Animated.timing(translateY, { toValue, duration: SWEEP_MS, useNativeDriver });
    const loop = Animated.loop(Animated.sequence([sweep(size - LINE_INSET), sweep(LINE_INSET)]));
    loop.start();
    return () => loop.stop();
  }, [translateY, size]);

  return (
    <View testID="scanFrame" style={styles.cover}>
      <View style={styles.shade} />
      <View style={styles.row}>
        <View style={styles.shade} />
        <View style={{ width: size, height: size }}>
          {CORNERS.map((corner, index) => (
            <View key={index} style={[styles.corner, corner]} />
          ))}
          <Animated.View style={[styles.line, { transform: [{ translateY }] }]} />
        </View>
        <View style={styles.shade} />
      </View>
      <View style={styles.shade} />
    </View>
  );
}

const { Theme } = CurrentTheme;

const CORNERS = [
  { top: 0, borderTopWidth: 4 },
  { bottom: 0, borderBottomWidth: 4 },
].flatMap((edge) => [
  { ...edge, start: 0, borderStartWidth: 4 },
  { ...edge, end: 0, borderEndWidth: 4 },
]);

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  row: { flexDirection: 'row' },
  shade: { flex: 1, backgroundColor: Theme.SCAN_BACKGROUND },
  corner: { position: 'absolute', width: 28, height: 28, borderColor: Theme.WHITE },
  line: { height: 2, marginHorizontal: LINE_INSET, backgroundColor: Theme.WHITE },
});
