import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

interface Props {
  name?: string | null;
  glyph: GlyphName;
  glyphSize?: number;
  disabled?: boolean;
  /** Of the part that opens the file. */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  onPress: () => void;
  /** What else can be done with the file, at the line's end. */
  children?: ReactNode;
}

/** A file by its name. Both ends of a long one stay in view. */
export const FileLine = ({
  name,
  glyph,
  glyphSize = 20,
  disabled,
  style,
  textStyle,
  onPress,
  children,
}: Props) => (
  <View style={styles.line}>
    <AppTouchable touchableNeutral disabled={disabled} style={[styles.file, style]} onPress={onPress}>
      <Glyph name={glyph} size={glyphSize} />
      <AppText numberOfLines={1} ellipsizeMode="middle" style={[styles.name, textStyle]}>
        {name}
      </AppText>
    </AppTouchable>
    <View style={CommonStyles.flexRow}>{children}</View>
  </View>
);

const styles = AppStyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: 4,
    backgroundColor: CurrentTheme.Theme.ATTACHMENT_ITEM_BG,
  },
  file: {
    flex: 1,
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingStart: 12,
  },
  name: { flexShrink: 1 },
});
