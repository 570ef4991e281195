import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

const { BLACK, WHITE } = CurrentTheme.Theme;

/** The ground of white signs over a video. The fill shows on a bright picture, the edge on the black beside it. */
export const overVideo = {
  borderWidth: 1,
  borderColor: addAlphaToColor(WHITE, 0.4),
  backgroundColor: addAlphaToColor(BLACK, 0.6),
} as const;
