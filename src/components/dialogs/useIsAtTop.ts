import { useState } from 'react';
import type { ScrollViewProps } from 'react-native';

/** Whether a list rests at its top: only then may a swipe downwards close the box around it. */
export function useIsAtTop() {
  const [isAtTop, setIsAtTop] = useState(true);
  const scrollProps: ScrollViewProps = {
    scrollEventThrottle: 32,
    onScroll: (event) => setIsAtTop(event.nativeEvent.contentOffset.y <= 0),
  };
  return { isAtTop, scrollProps, reset: () => setIsAtTop(true) };
}
