import type { StyleProp, ViewStyle } from 'react-native';

import { mirrored } from '@/components/images/mirrored';
import { SvgImage } from '@/components/images/SvgImage';
import { IllustrationNames } from '@/theme/IllustrationNames';

/** Points from a row back to the path, on whichever side that runs. */
export const PathArrow = ({ color, style }: { color: string; style?: StyleProp<ViewStyle> }) => (
  <SvgImage source={IllustrationNames.rightArrowView} fill={color} containerStyle={[style, mirrored(true)]} />
);
