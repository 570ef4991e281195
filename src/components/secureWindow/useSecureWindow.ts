import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import type { RouteName } from '@/core/tables/routeNames';
import { SecureWindow } from '@/platform/device/screenCapture';

/**
 * Blocks or allows screen capture whenever the screen gains focus, as the organisation lists it.
 * The protection belongs to the window: it stays until another screen with this hook changes it.
 */
export function useSecureWindow(routeName: RouteName) {
  const isFocused = useIsFocused();

  useEffect(() => {
    if (!isFocused) return;
    const { locked, unlocked } = ApplicationConfiguration.listForScreenshots;
    if (locked.includes(routeName)) SecureWindow.changeSecureWindow(true);
    else if (unlocked.includes(routeName)) SecureWindow.changeSecureWindow(false);
  }, [isFocused, routeName]);
}
