import { StyleSheet, View, type ViewStyle } from 'react-native';

import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  size?: number;
  color?: string;
  style?: ViewStyle;
}

export function Dot({ size, color, style }: Props) {
  return (
    <View
      style={[
        styles.dot,
        size !== undefined && { width: size, height: size },
        color !== undefined && { backgroundColor: color },
        style,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  dot: { width: 4, height: 4, borderRadius: 50, backgroundColor: CurrentTheme.Theme.GREY },
});
