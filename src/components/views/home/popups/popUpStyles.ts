import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CurrentTheme } from '@/theme/CurrentTheme';

const { Theme } = CurrentTheme;

export const BACKDROP_COLOR = Theme.BLACK;

/** What makes home's pop-ups look alike. */
export const popUpStyles = AppStyleSheet.create({
  /** For a few words and a button. */
  smallBox: { maxWidth: 400, padding: 24, gap: 16 },
  /** For a title, something that scrolls and a footer. */
  largeBox: { maxWidth: 480, overflow: 'hidden' },
  title: { color: Theme.TEXTCOLORFOUR },
  centred: { textAlign: 'center' },
  footer: { padding: 16, borderTopWidth: 1, borderColor: Theme.BORDER2 },
  loader: { backgroundColor: Theme.TRANSPARENT },
});
