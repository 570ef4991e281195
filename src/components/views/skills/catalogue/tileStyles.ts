import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** What the tiles of skills and of programmes share. */
export const tileStyles = AppStyleSheet.create({
  inRow: { ...outlines.card, ...outlines.place, ...outlines.sideways },
  inGrid: { ...outlines.card, ...outlines.gridPlace, flexGrow: 1 },
  face: { flexGrow: 1, overflow: 'hidden', borderRadius: outlines.card.borderRadius },
  details: { flexGrow: 1, gap: 4, paddingHorizontal: 12, paddingTop: 10, paddingBottom: 8 },
  fact: { flexShrink: 1, color: CurrentTheme.Theme.NEUTRALCOLOR },
});
