import { outlines } from '@/components/skeletons/outlines';
import { fontScale } from '@/components/text/fontScale';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

export const brandOnCard = brandOn(CurrentTheme.Theme.WHITE);

/** A tile widens with the user's font, so that its title keeps its words. */
export const tileStyle = (width = 160) => [
  outlines.card,
  outlines.place,
  outlines.tile,
  { width: width * Math.max(1, fontScale()) },
];
