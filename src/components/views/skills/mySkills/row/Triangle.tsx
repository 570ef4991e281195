import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { mirrored } from '@/components/images/mirrored';

interface Props {
  points: 'up' | 'down' | 'start';
  color: string;
  style?: StyleProp<ViewStyle>;
}

const SHAPES = {
  up: { width: 12, height: 8, outline: 'M0 8L6 0l6 8Z' },
  down: { width: 12, height: 8, outline: 'M0 0l6 8l6-8Z' },
  start: { width: 8, height: 12, outline: 'M8 0L0 6l8 6Z' },
};

export function Triangle({ points, color, style }: Props) {
  const { outline, ...size } = SHAPES[points];
  return (
    <View testID={`triangle-${points}`} style={[mirrored(points === 'start'), style]}>
      <Svg {...size}>
        <Path d={outline} fill={color} />
      </Svg>
    </View>
  );
}
