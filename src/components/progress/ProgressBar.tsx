import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  percent: number;
  color?: string;
  /** The track: 5 high and as wide as its parent unless this says otherwise. */
  style?: StyleProp<ViewStyle>;
}

/** How much is done, as a line. */
export function ProgressBar({ percent, color = Theme.SUCCESS, style }: Props) {
  const filled = Math.min(Math.max(percent, 0), 100);
  const shown = Math.round(filled);
  const { borderRadius } = StyleSheet.flatten([styles.track, style]);
  return (
    <View
      role="progressbar"
      aria-label={`${shown}%`}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={shown}
      style={[styles.track, style]}
    >
      <View style={{ height: '100%', width: `${filled}%`, borderRadius, backgroundColor: color }} />
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  track: { height: 5, borderRadius: 5, overflow: 'hidden', backgroundColor: Theme.GREY },
});
