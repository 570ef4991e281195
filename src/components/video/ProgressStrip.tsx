import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { dirProps } from '@/platform/direction/direction';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** How much of a video has played. Like time on any player, it runs from left to right in every language. */
export function ProgressStrip({ fraction }: { fraction: number }) {
  return (
    <View {...dirProps('ltr', styles.strip)}>
      <View testID="videoProgress" style={[styles.elapsed, { width: `${100 * fraction}%` }]} />
    </View>
  );
}

const styles = AppStyleSheet.create({
  strip: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: 10,
    flexDirection: 'row',
    pointerEvents: 'none',
    backgroundColor: CurrentTheme.Theme.SILVER,
  },
  elapsed: { backgroundColor: CurrentTheme.Theme.SUCCESS },
});
