import { useEffect, useState } from 'react';
import { Dimensions, Keyboard } from 'react-native';

const LIFT = Dimensions.get('screen').height / 6;

/** How far to lift what lies near the bottom edge: a sixth of the screen while the keyboard is shown. */
export function useKeyboardOffset() {
  const [offset, setOffset] = useState(0);

  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => setOffset(LIFT)),
      Keyboard.addListener('keyboardDidHide', () => setOffset(0)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);

  return offset;
}
