import type { ViewStyle } from 'react-native';

import { CurrentTheme } from '@/theme/CurrentTheme';

/** The `shadow` of avatars and thumbnails. */
export const brandGlow = (): ViewStyle => ({ boxShadow: `0 0 4px ${CurrentTheme.Theme.PRIMARYCOLOR}` });
