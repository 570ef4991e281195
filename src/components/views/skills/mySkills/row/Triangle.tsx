import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

interface Props {
  points: 'up' | 'down';
  color: string;
  style?: StyleProp<ViewStyle>;
}

const OUTLINES = { up: 'M0 8L6 0l6 8Z', down: 'M0 0l6 8l6-8Z' };

export function Triangle({ points, color, style }: Props) {
  return (
    <View testID={`triangle-${points}`} style={style}>
      <Svg width={12} height={8}>
        <Path d={OUTLINES[points]} fill={color} />
      </Svg>
    </View>
  );
}
