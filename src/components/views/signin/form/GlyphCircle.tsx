import { View, type StyleProp, type ViewStyle } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

export const GLYPH_CIRCLE_SIZE = 96;

/** Heads a step between the form and home, as the logo's circle heads the form. */
export function GlyphCircle({ glyph, style }: { glyph: GlyphName; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.circle, CommonStyles.shadowView, style]}>
      <Glyph name={glyph} size={48} color={brandOn(Theme.WHITE)} />
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  circle: {
    width: GLYPH_CIRCLE_SIZE,
    height: GLYPH_CIRCLE_SIZE,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: GLYPH_CIRCLE_SIZE / 2,
    backgroundColor: Theme.WHITE,
  },
});
