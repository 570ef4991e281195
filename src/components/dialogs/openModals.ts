import { createContext, use, useEffect, useSyncExternalStore } from 'react';

/** True around pop-ups that come by themselves: they wait for the other modals, and don't count among them. */
export const ComesUnasked = createContext(false);

let openCount = 0;
const listeners = new Set<() => void>();

function count(step: number) {
  openCount += step;
  listeners.forEach((listener) => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** For whatever draws the platform's `Modal`. */
export function useCountedModal(isOpen: boolean) {
  const counts = !use(ComesUnasked) && isOpen;
  useEffect(() => {
    if (!counts) return;
    count(1);
    return () => count(-1);
  }, [counts]);
}

/** A pop-up would now interrupt the user, and iOS wouldn't show it at all. */
export const useIsModalOpen = () => useSyncExternalStore(subscribe, () => openCount > 0);
