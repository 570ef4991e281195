import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

import { AppTouchable } from '@/components/touch/AppTouchable';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  /** The sheet's owner decides what a tap does, and says so in the label. */
  toggleSnapPoint: () => void;
  accessibilityLabel: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** Of the bar. */
  snapPointStyle?: StyleProp<ViewStyle>;
}

export function BottomSheetHandle({
  toggleSnapPoint,
  accessibilityLabel,
  containerStyle,
  snapPointStyle,
}: Props) {
  const { width } = useWindowDimensions();
  return (
    <AppTouchable
      noFeedback
      aria-label={accessibilityLabel}
      style={[styles.area, containerStyle]}
      onPress={() => toggleSnapPoint()}
    >
      <View style={[styles.bar, { width: width * 0.075 }, snapPointStyle]} />
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({
  area: {
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
    backgroundColor: Theme.WHITE,
  },
  bar: { height: 4, borderRadius: 2, backgroundColor: Theme.LIGHTGREY2 },
});
