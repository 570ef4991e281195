import { View } from 'react-native';

import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** The strip along a card's foot. */
export function ProgressBar({ percent }: { percent: number }) {
  const filled = Math.min(Math.max(percent, 0), 100);
  return (
    <View
      role="progressbar"
      aria-valuenow={filled}
      aria-label={`${Math.round(filled)}%`}
      style={styles.track}
    >
      <View
        testID="progress-filled"
        style={[
          outlines.strip,
          filled <= 98 && styles.roundEnd,
          { width: `${filled}%`, backgroundColor: colorOf(filled) },
        ]}
      />
    </View>
  );
}

const { Theme } = CurrentTheme;

function colorOf(percent: number) {
  if (percent >= 80) return Theme.SUCCESS;
  return percent >= 50 ? Theme.WARNING : Theme.ALERT;
}

const styles = AppStyleSheet.create({
  track: { ...outlines.strip, backgroundColor: Theme.PALEGREY },
  roundEnd: { borderTopEndRadius: outlines.card.borderRadius },
});
