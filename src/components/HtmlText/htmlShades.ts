import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

// Translucent, because HTML stands on white cards as well as on an edition's grey pages.
export const htmlShades = {
  fill: addAlphaToColor(CurrentTheme.Theme.NEUTRALCOLOR, 0.1),
  line: addAlphaToColor(CurrentTheme.Theme.NEUTRALCOLOR, 0.28),
};
