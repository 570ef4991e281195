import { useRef } from 'react';

import { useOnReturn } from './useOnReturn';

/**
 * Calls back when the user returns from a page that the caller has opened. A swipe and Android's button leave it
 * without a word from the page. What it gives is called at each opening.
 */
export function useAfterPage(callback: () => void) {
  const hasOpened = useRef(false);
  useOnReturn(() => {
    if (!hasOpened.current) return;
    hasOpened.current = false;
    callback();
  });
  return () => void (hasOpened.current = true);
}
