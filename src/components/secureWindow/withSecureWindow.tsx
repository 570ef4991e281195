import { useIsFocused } from '@react-navigation/native';
import type { ComponentType } from 'react';

import type { RouteName } from '@/core/tables/routeNames';

import { useSecureWindow } from './useSecureWindow';

/** `useSecureWindow` around a screen, which is also told whether it has the focus. */
export function withSecureWindow<Props extends object>(
  Screen: ComponentType<Props & { isFocused: boolean }>,
  routeName: RouteName,
) {
  return function SecureScreen(props: Omit<Props, 'isFocused'>) {
    useSecureWindow(routeName);
    return <Screen {...(props as Props)} isFocused={useIsFocused()} />;
  };
}
