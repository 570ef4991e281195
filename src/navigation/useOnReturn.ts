import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { useLatestCallback } from '@/core/base/useLatestCallback';

/** Calls back whenever the user comes back to the screen or the tab, not when it opens. */
export function useOnReturn(callback: () => unknown) {
  const hasOpened = useRef(false);
  const latest = useLatestCallback(callback);
  useFocusEffect(
    useCallback(() => {
      if (hasOpened.current) latest();
      hasOpened.current = true;
    }, [latest]),
  );
}
