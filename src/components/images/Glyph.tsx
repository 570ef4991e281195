// eslint-disable-next-line no-restricted-imports -- a glyph takes nothing of AppText: not its face, colour or line height
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';

import { AppImages } from '@/theme/AppImages';
import { visibleAnywhere } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { glyphCharacter, type GlyphName, hasGlyph, ICON_FONT_FAMILY } from '@/theme/IconFontGlyphMap';

import { mirrored } from './mirrored';

export interface GlyphProps {
  name: GlyphName;
  size?: number;
  color?: string;
  /** Points the other way in right-to-left languages. The arrow out of a class or team always does. */
  directionSense?: boolean;
  style?: StyleProp<TextStyle>;
  /** Only for a glyph that says something no text beside it says; others are hidden from screen readers. */
  accessibilityLabel?: string;
  testID?: string;
}

/** One sign of the icon font, `size` wide and high. It takes no taps. */
export function Glyph({
  name,
  size = 24,
  color = visibleAnywhere(CurrentTheme.Theme.NEUTRALCOLOR),
  directionSense,
  style,
  accessibilityLabel,
  testID,
}: GlyphProps) {
  // Names also come from the organisation's settings.
  if (!hasGlyph(name)) return null;
  return (
    <Text
      testID={testID}
      role={accessibilityLabel ? 'img' : undefined}
      aria-label={accessibilityLabel}
      aria-hidden={!accessibilityLabel}
      allowFontScaling={false}
      style={[
        styles.glyph,
        { fontSize: size, lineHeight: size, color },
        style,
        mirrored(directionSense ?? name === AppImages.endSession),
      ]}
    >
      {glyphCharacter(name)}
    </Text>
  );
}

const styles = StyleSheet.create({
  glyph: { fontFamily: ICON_FONT_FAMILY, includeFontPadding: false, userSelect: 'none' },
});
