import { useEffect, useState } from 'react';
import { Keyboard, type KeyboardEvent, type KeyboardMetrics } from 'react-native';

/** Where the on-screen keyboard stands; undefined while it is away, and always in the browser. */
export function useKeyboardFrame(): KeyboardMetrics | undefined {
  const [frame, setFrame] = useState(() => (Keyboard.isVisible() ? Keyboard.metrics() : undefined));

  useEffect(() => {
    const show = ({ endCoordinates }: KeyboardEvent) => setFrame(endCoordinates);
    const hide = () => setFrame(undefined);
    // iOS tells beforehand; Android only afterwards.
    const subscriptions = [
      Keyboard.addListener('keyboardWillShow', show),
      Keyboard.addListener('keyboardDidShow', show),
      Keyboard.addListener('keyboardWillHide', hide),
      Keyboard.addListener('keyboardDidHide', hide),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);

  return frame;
}
