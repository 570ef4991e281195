import { StyleSheet, type StyleProp, View, type ViewStyle } from 'react-native';
import { Line, Svg } from 'react-native-svg';

import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  color?: string;
  horizontal?: boolean;
  /** Gives it its length. The line is 2 thick. */
  style?: StyleProp<ViewStyle>;
}

const THICKNESS = 2;

/** Drawn, because iOS can't dash a border that stands on one side only. */
export function DashedLine({ color = CurrentTheme.Theme.GREY, horizontal = false, style }: Props) {
  const end = horizontal ? { x2: '100%', y2: 1 } : { x2: 1, y2: '100%' };
  return (
    <View style={[horizontal ? styles.horizontal : styles.vertical, style]}>
      <Svg width="100%" height="100%" style={[StyleSheet.absoluteFill]}>
        <Line
          x1={horizontal ? 0 : 1}
          y1={horizontal ? 1 : 0}
          {...end}
          stroke={color}
          strokeWidth={THICKNESS}
          strokeDasharray="3 3"
        />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ horizontal: { height: THICKNESS }, vertical: { width: THICKNESS } });
