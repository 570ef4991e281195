import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** Along the lower edge of a card: how much of the item is done. */
export function ProgressLine({ percent, color }: { percent: number; color: string }) {
  const filled = Math.min(Math.max(percent, 0), 100);
  return (
    <View
      role="progressbar"
      aria-label={`${Math.round(filled)}%`}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(filled)}
      style={styles.track}
    >
      <View style={[styles.filled, { width: `${filled}%`, backgroundColor: color }]} />
    </View>
  );
}

const styles = AppStyleSheet.create({
  track: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    height: 4,
    borderBottomStartRadius: 3,
    borderBottomEndRadius: 3,
    overflow: 'hidden',
    backgroundColor: CurrentTheme.Theme.GREY,
  },
  filled: { height: 4 },
});
