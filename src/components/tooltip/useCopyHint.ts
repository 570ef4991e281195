import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { useIsAnythingOpen } from '@/components/dialogs/openModals';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { LocalStorage } from '@/core/storage/LocalStorage';

/**
 * The hint at a list's first card that its link can be copied: once on each device, and never over another
 * screen or dialogue. The mark is stored under `key`.
 */
export function useCopyHint(key: string) {
  // Until the mark has been read, nobody knows whether the hint is due.
  const [isDisplayed, setDisplayed] = useState(true);
  const isFocused = useIsFocused();
  const isAnythingOpen = useIsAnythingOpen();

  useEffect(() => {
    let isWanted = true;
    void LocalStorage.getItem<boolean>(key).then((mark) => isWanted && setDisplayed(mark === true));
    return () => void (isWanted = false);
  }, [key]);

  const onDisplayed = useLatestCallback(() => {
    setDisplayed(true);
    void LocalStorage.setItem(key, true);
  });
  return { isDue: !isDisplayed && isFocused && !isAnythingOpen, onDisplayed };
}
