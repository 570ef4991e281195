import { isRTL } from '@/platform/direction/direction';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** The gradient over the picture of an adaptive journey's item: darkest where the text begins. */
export function adaptiveBand() {
  const { JOURNEY_2, JOURNEY_3 } = CurrentTheme.Theme;
  return {
    colors: [JOURNEY_2, addAlphaToColor(JOURNEY_3, 0.8)] as const,
    locations: [0, 0.2] as const,
    start: { x: isRTL() ? 1 : 0, y: 0 },
    end: { x: isRTL() ? 0 : 1, y: 0 },
  };
}
