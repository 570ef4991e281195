import { type DimensionValue, type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { READING_WIDTH } from '@/components/styles/CommonStyles';

import { ShimmerView } from './ShimmerView';

/** What the lengths of bars are shares of: the window, up to the width of a reading column. */
export const usePageWidth = () => Math.min(useWindowDimensions().width, READING_WIDTH);

/** Lines of text, one below the other. */
export function Bars({ widths, style }: { widths: DimensionValue[]; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.bars, style]}>
      {widths.map((width, line) => (
        <ShimmerView key={line} width={width} />
      ))}
    </View>
  );
}

/** A pill, or a circle when it is as high as wide. */
export function Round({ width, height = width, color }: { width: number; height?: number; color?: string }) {
  const shape = { height, borderRadius: Math.min(width, height) / 2 };
  return <ShimmerView width={width} style={[shape, color !== undefined && { backgroundColor: color }]} />;
}

const styles = AppStyleSheet.create({
  bars: { gap: 8, flexShrink: 1, maxWidth: '100%' },
});
