import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

const { JOURNEY_SKILL_2, JOURNEY_SKILL_3 } = CurrentTheme.Theme;

/** The recommended skills, and the buttons that lead to them. */
export const SKILL_GRADIENT = {
  colors: [addAlphaToColor(JOURNEY_SKILL_3, 0.85), addAlphaToColor(JOURNEY_SKILL_2, 0.85)] as const,
  start: { x: 0, y: 0 },
  end: { x: 1, y: 0 },
};
