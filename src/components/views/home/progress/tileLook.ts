import { outlines } from '@/components/skeletons/outlines';
import { fontScale } from '@/components/text/fontScale';
import { visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

export const brandOnCard = visibleOn(CurrentTheme.Theme.WHITE, CurrentTheme.Theme.PRIMARYCOLOR);

/** A tile widens with the user's font, so that its title keeps its words. */
export const tileStyle = (width = 160) => [
  outlines.card,
  outlines.place,
  outlines.tile,
  { width: width * Math.max(1, fontScale()) },
];
