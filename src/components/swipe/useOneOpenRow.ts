import { useMemo, useRef } from 'react';

import type { SwipeableRowHandle } from './createSwiper';

/** Keeps at most one row of a list open: each row gets `onOpen`; scrolling and actions call `closeOpenRow`. */
export function useOneOpenRow() {
  const openRow = useRef<SwipeableRowHandle>(undefined);

  return useMemo(() => {
    function replaceOpenRow(row?: SwipeableRowHandle) {
      openRow.current?.close();
      openRow.current = row;
    }
    return { onOpen: (row: SwipeableRowHandle) => replaceOpenRow(row), closeOpenRow: () => replaceOpenRow() };
  }, []);
}
