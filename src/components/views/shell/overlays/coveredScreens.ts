import { useEffect, useSyncExternalStore } from 'react';

import { makeListeners } from '@/core/base/makeListeners';

// An overlay without a window of its own hides the screens, but a screen reader would still walk into them.

let covers = 0;
const { subscribe, tell } = makeListeners();

function change(difference: number) {
  covers += difference;
  tell();
}

/** For an overlay, while it covers all screens. */
export function useCoverScreens(isCovering: boolean) {
  useEffect(() => {
    if (!isCovering) return;
    change(1);
    return () => change(-1);
  }, [isCovering]);
}

export const useAreScreensCovered = () => useSyncExternalStore(subscribe, () => covers > 0);
