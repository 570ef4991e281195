import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useSyncExternalStore } from 'react';

/** False while another screen covers the caller's, as a notification's does. */
export function useIsScreenInFront() {
  const screen = use(NavigationContext);
  const subscribe = useCallback(
    (listener: () => void) => {
      const stops = [screen?.addListener('focus', listener), screen?.addListener('blur', listener)];
      return () => stops.forEach((stop) => stop?.());
    },
    [screen],
  );
  return useSyncExternalStore(subscribe, () => screen?.isFocused() ?? true);
}
