import { View, type ViewStyle } from 'react-native';

import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  size?: number;
  color?: string;
  style?: ViewStyle;
}

export function Dot({ size = 4, color = CurrentTheme.Theme.GREY, style }: Props) {
  return (
    <View style={[{ width: size, height: size, borderRadius: size / 2, backgroundColor: color }, style]} />
  );
}
