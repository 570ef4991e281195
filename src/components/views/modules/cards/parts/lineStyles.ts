import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** A line of short facts. It wraps between them, so that none is cut. */
export const lineStyles = AppStyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6, rowGap: 2 },
  /** A sign and its words, which stay together. */
  fact: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, maxWidth: '100%', gap: 6 },
  words: { flexShrink: 1 },
  quietWords: { flexShrink: 1, color: CurrentTheme.Theme.NEUTRALCOLOR },
});
