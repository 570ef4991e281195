import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { MAX_SKILL_PROGRESS } from './skillCardRules';

interface Props {
  percentage: number;
  width: number;
  completedColor: string;
}

const HEIGHT = 50;

/** A gauge between two levels of a list, which fills from the top. */
export function PercentageBar({ percentage, width, completedColor }: Props) {
  const height = HEIGHT * Math.min(1, Math.max(0, percentage / MAX_SKILL_PROGRESS));
  return (
    <View testID="unfilled-view" style={[styles.track, { width }]}>
      <View testID="filled-view" style={[styles.fill, { height, backgroundColor: completedColor }]} />
    </View>
  );
}

const styles = AppStyleSheet.create({
  track: { height: HEIGHT, backgroundColor: CurrentTheme.Theme.OJT_NOT_STARTED },
  fill: { borderBottomStartRadius: 5, borderBottomEndRadius: 5 },
});
