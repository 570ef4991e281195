import { createContext, use } from 'react';
import { type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppConfig } from '@/core/AppConfig';
import { LightBand } from '@/platform/motion/LightBand';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** Whether the blocks below this shimmer. Unless told, they do so everywhere but in development. */
export const IsShimmering = createContext<boolean | undefined>(undefined);

interface Props {
  /** Never more than there is room for. Without one the block is as wide as its parent. */
  width?: DimensionValue;
  style?: StyleProp<ViewStyle>;
}

/** One grey block of a skeleton: a line of text, unless the style gives it another shape. */
export function ShimmerView({ width, style }: Props) {
  const isMoving = use(IsShimmering) ?? !AppConfig.isDevMode;
  return (
    <View testID="skeleton" style={[styles.block, width !== undefined && { width }, style]}>
      {isMoving && <LightBand colors={CurrentTheme.Theme.SHIMMER_COLOR} />}
    </View>
  );
}

const styles = AppStyleSheet.create({
  block: {
    height: 15,
    maxWidth: '100%',
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: CurrentTheme.Theme.PLACEHOLDER_BACKGROUND,
  },
});
