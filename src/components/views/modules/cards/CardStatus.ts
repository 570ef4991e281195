import type { GlyphName } from '@/theme/IconFontGlyphMap';

/** Where a learner stands in a module, in one line. */
export interface CardStatus {
  symbol?: GlyphName;
  label?: string;
  /** In place of symbol and label. */
  chip?: string;
  date?: string;
  note?: string;
  /** The module is due today, or was due. */
  isUrgent?: boolean;
}
