import { type RefObject, useEffect, useState } from 'react';
import type { View } from 'react-native';

import { useLatestCallback } from '@/core/base/useLatestCallback';

import { useKeyboardFrame } from './useKeyboardFrame';

/** How much of a view the on-screen keyboard covers. Call `measure` from the view's `onLayout` too. */
export function useKeyboardCover(view: RefObject<View | null>) {
  const [covered, setCovered] = useState(0);
  const keyboardTop = useKeyboardFrame()?.screenY;

  const measure = useLatestCallback(() => {
    // With "Prefer Cross-Fade Transitions", iOS puts a keyboard that is leaving at 0.
    if (!keyboardTop) return setCovered(0);
    // Not `measureInWindow`, which on Android counts from below the status bar.
    view.current?.measure((_x, _y, _width, height, _pageX, pageY) =>
      setCovered(Math.max(0, pageY + height - keyboardTop)),
    );
  });
  useEffect(measure, [keyboardTop, measure]);

  return { covered, keyboardTop, measure };
}
