import type { StyleProp, ViewStyle } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppTouchable, type AppTouchableProps } from '@/components/touch/AppTouchable';
import { nameOf, type ShownAttachment } from '@/components/views/media/attachment/ShownAttachment';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

interface Props extends Pick<AppTouchableProps, 'onPress' | 'hitSlop'> {
  action: 'downloadFile' | 'deleteFile';
  attachment: ShownAttachment;
  glyph: GlyphName;
  size: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** A glyph that tells a screen reader which file it downloads or deletes. */
export function AttachmentButton({ action, attachment, glyph, size, color, style, ...touch }: Props) {
  const label = stringTemplateParser(texts().attachments[action], { name: nameOf(attachment) });
  return (
    <AppTouchable touchableNeutral {...touch} aria-label={label} style={[styles.button, style]}>
      <Glyph name={glyph} size={size} color={color} />
    </AppTouchable>
  );
}

const styles = AppStyleSheet.create({
  button: { width: TOUCH_TARGET, height: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
});
