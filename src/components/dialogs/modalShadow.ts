import type { ViewStyle } from 'react-native';

import { CurrentTheme } from '@/theme/CurrentTheme';

/** Lifts a box off a backdrop that may be as white as the box. */
export const modalShadow = (): ViewStyle => ({
  boxShadow: `0 0 3px ${CurrentTheme.Theme.SHADOW2}, 0 8px 24px ${CurrentTheme.Theme.SHADOW2}`,
});
