import { use } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { CurrentTheme } from '@/theme/CurrentTheme';

const { WHITE, SHADOW_COLOR } = CurrentTheme.Theme;

/**
 * For the last bar of a page that ends above the system's bar: its colour runs on beneath, so that it doesn't float.
 * A shadow takes no room, and where nothing is left beneath the bar, it isn't seen.
 */
export function useFootBar(color: string = WHITE) {
  const bottom = use(SafeAreaInsetsContext)?.bottom ?? 0;
  return { boxShadow: `0 ${bottom}px 0 ${color}, 0 1px 6px ${SHADOW_COLOR}` };
}
