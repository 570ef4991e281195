import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';
import { Platform } from 'react-native';

/**
 * Whether a modal that is open can't be seen. Once another screen covers the modal's own, Android closes the modal's
 * window, and opens it again with the screen. One that opens under the other screen shows all the same, and so do those
 * of the root's screens: the sign-in asks about cookies from under another.
 */
export function useIsTakenAway(isOpen: boolean) {
  const screen = use(NavigationContext);
  const [isTakenAway, setIsTakenAway] = useState(false);

  useEffect(() => {
    if (!isOpen || Platform.OS !== 'android' || !screen?.getParent()) return;
    const stops = [
      screen.addListener('blur', () => setIsTakenAway(true)),
      screen.addListener('focus', () => setIsTakenAway(false)),
    ];
    return () => {
      stops.forEach((stop) => stop());
      setIsTakenAway(false);
    };
  }, [isOpen, screen]);

  return isTakenAway;
}
