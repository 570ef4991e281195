import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  percent: number;
  /** What it measures. */
  accessibilityLabel: string;
  /** The track: 5 high and as wide as its parent unless this says otherwise. */
  style?: StyleProp<ViewStyle>;
}

/** How far a transfer has got, in the edition's gradient. */
export function GradientBar({ percent, accessibilityLabel, style }: Props) {
  return (
    <View
      role="progressbar"
      aria-label={accessibilityLabel}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percent)}
      style={[styles.track, style]}
    >
      <LinearGradient
        colors={Theme.APP_GRADIENT ?? [Theme.PRIMARYCOLOR, Theme.PRIMARYCOLOR]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={[styles.filled, { width: `${percent}%` }]}
      />
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  track: { height: 5, borderRadius: 5, backgroundColor: Theme.BORDER2 },
  filled: { height: '100%', borderRadius: 5 },
});
