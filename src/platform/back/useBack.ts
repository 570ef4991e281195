import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';

import type { BackPressHandler } from './backHandlers';
import { useBackButton } from './useBackButton';

/**
 * Hears Android's back button, Escape and the browser's while `active`. The handler that became active last is asked
 * first; it returns true when it has used the press up, false to pass it on. While another screen covers the caller's,
 * as a notification's does, the press isn't meant for it.
 */
export function useBack(handler: BackPressHandler, active = true) {
  const screen = use(NavigationContext);
  useBackButton(() => (screen?.isFocused() ?? true) && handler(), active);
}
