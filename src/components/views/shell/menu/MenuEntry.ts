import type { GlyphName } from '@/theme/IconFontGlyphMap';

/** A row of the side menu. The menu closes before `onPress` runs. */
export interface MenuEntry {
  key: string;
  label: string;
  onPress: () => void;
  /** At the row's end, in place of the caret of an entry that opens a screen. */
  glyph?: GlyphName;
  uniqueId?: string;
}
