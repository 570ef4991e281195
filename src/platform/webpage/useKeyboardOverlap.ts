import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard, Platform, type View } from 'react-native';

/**
 * How much of a view the keyboard covers on Android, whose window no longer shrinks for it. On iOS a web view
 * makes room by itself. `KeyboardAvoidingView` would have to be told how far below the screen's top it lies.
 */
export function useKeyboardOverlap() {
  const room = useRef<View>(null);
  const [overlap, setOverlap] = useState(0);

  const measure = useCallback(() => {
    const keyboard = Platform.OS === 'android' && Keyboard.metrics();
    if (!keyboard) return setOverlap(0);
    room.current?.measure((_x, _y, _width, height, _left, top) =>
      setOverlap(Math.max(0, top + height - keyboard.screenY)),
    );
  }, []);

  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', measure),
      Keyboard.addListener('keyboardDidHide', measure),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, [measure]);

  return { room, measure, overlap };
}
