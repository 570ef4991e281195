import { StyleSheet, View } from 'react-native';

import { SvgImage } from '@/components/images/SvgImage';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { type IllustrationKey, IllustrationNames } from '@/theme/IllustrationNames';

/** How far from the start, in percent, and from the top, in points; and how large. */
type Spot = [start: number, top: number, size: number];

export interface SparkleLayout {
  circles?: Spot[];
  sparks?: Spot[];
  /** Several sparks in one drawing, at its own size. Both distances are in points. */
  clusters?: { drawing: IllustrationKey; start: number; top: number; turn?: string }[];
  /** Across the panel, from corner to corner. */
  hasStripe?: boolean;
}

/** What glitters behind the points. */
export function Sparkles({ circles = [], sparks = [], clusters = [], hasStripe }: SparkleLayout) {
  return (
    <View aria-hidden testID="clipped-sparkles" style={styles.layer}>
      {hasStripe && <View style={styles.stripe} />}
      {circles.map(([start, top, size]) => (
        <View
          key={`${start} ${top}`}
          style={[styles.circle, placeAt(start, top), { width: size, height: size, borderRadius: size / 2 }]}
        />
      ))}
      {sparks.map(([start, top, size]) => (
        <View key={`${start} ${top}`} style={[styles.spark, placeAt(start, top)]}>
          <SvgImage source={IllustrationNames.sparkTypeTwo} width={size} height={size} />
        </View>
      ))}
      {clusters.map(({ drawing, start, top, turn = '0deg' }) => (
        <View key={top} style={[styles.spark, { start, top, transform: [{ rotate: turn }] }]}>
          <SvgImage source={drawing} />
        </View>
      ))}
    </View>
  );
}

const placeAt = (start: number, top: number) => ({ start: `${start}%`, top }) as const;

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  circle: { position: 'absolute', backgroundColor: Theme.LEADERBOARD_POINTS_YELLOW, opacity: 0.14 },
  spark: { position: 'absolute' },
  stripe: {
    position: 'absolute',
    top: -80,
    bottom: -80,
    start: '42%',
    width: 72,
    backgroundColor: Theme.WHITE,
    opacity: 0.08,
    transform: [{ rotate: '38deg' }],
  },
});
