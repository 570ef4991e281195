import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef } from 'react';

import { emptyFn } from '@/core/base/emptyFn';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { LocalStorage } from '@/core/storage/LocalStorage';

const KEY = LocalStorage.keys.keyNotificationScrollPosition;
const JUMP_AFTER_MS = 1000;

export const storeScrollPosition = (index: number) => void LocalStorage.setItem(KEY, String(index));
export const forgetScrollPosition = () => void LocalStorage.deleteItem(KEY);

/** Once the first rows have come, brings the one that was pressed last to the top. Give the result to the list. */
export function useRestoredScrollPosition<Item>(items: readonly Item[]) {
  const listRef = useRef<FlashListRef<Item>>(null);
  const hasRows = items.length > 0;
  const rowCount = useLatestCallback(() => items.length);
  const isRestored = useRef(false);

  useEffect(() => {
    if (!hasRows || isRestored.current) return;
    isRestored.current = true;
    const loaded = rowCount();
    const stored = LocalStorage.getItem<string>(KEY);
    const timer = setTimeout(async () => {
      const index = Number(await stored);
      if (index > 0 && index < loaded)
        listRef.current?.scrollToIndex({ index, animated: false }).catch(emptyFn);
    }, JUMP_AFTER_MS);
    return () => clearTimeout(timer);
  }, [hasRows, rowCount]);

  return listRef;
}
