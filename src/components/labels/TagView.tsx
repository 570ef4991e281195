/*
 * Draws a chip around an optional icon and one line of text, as a plain view or as a touchable.
 * The background is settled first, from the default and `ctrStyle`, and the colour of the text and
 * icon follows from it. A caller can thus recolour the chip without choosing a text colour as
 * well.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

interface Props {
  text: string | number;
  textType?: TextType;
  textStyle?: StyleProp<TextStyle>;
  /** The chip. */
  ctrStyle?: StyleProp<ViewStyle>;
  icon?: GlyphName;
  /** The colour of the icon. */
  tintColor?: string;
  /** A tag takes presses only when this is false; otherwise they go to the card around it. */
  disabled?: boolean;
  /**
   * Ignored unless `disabled` is false.
   */
  onPress?: () => void;
}

/** A chip with one line of text: a skill's name, "Compulsory", a rank. */
export const TagView = memo(function TagView({
  text,
  textType = TextType.XSBOLD,
  textStyle,
  ctrStyle,
  icon,
  tintColor,
  disabled = true,
  onPress,
}: Props) {
  const chipStyle = ctrStyle ? [styles.chip, ctrStyle] : styles.chip;
  // Flattening gives the background that wins, so one in `ctrStyle` counts before the accent
  // colour. `textStyle` can still change the text's colour, and `tintColor` the icon's; neither
  // affects the other.
  const color = whiteIfVisibleOn(StyleSheet.flatten<ViewStyle>(chipStyle).backgroundColor);
  const content = (
    <>
      {icon && <Glyph name={icon} size={14} color={tintColor ?? color} />}
      <AppText type={textType} numberOfLines={1} style={[styles.text, { color }, textStyle]}>
        {text}
      </AppText>
    </>
  );

  // A plain view doesn't claim the touch, so a press on the tag reaches a touchable around it.
  if (disabled) return <View style={chipStyle}>{content}</View>;
  return (
    <AppTouchable touchableNeutral hitSlop={hitSlop} style={chipStyle} onPress={onPress}>
      {content}
    </AppTouchable>
  );
});

const { Theme } = CurrentTheme;
/**
 * 24 is the height of a chip as its icon sets it: 14 plus 5 of padding above and below. The chip
 * isn't measured.
 */
const hitSlop = hitSlopFor(TOUCH_TARGET, 24);

const styles = AppStyleSheet.create({
  chip: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 5,
    paddingHorizontal: 10,
    borderRadius: 50,
    backgroundColor: Theme.ACCENTCOLOR,
  },
  text: { flexShrink: 1 },
});
