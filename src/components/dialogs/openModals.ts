import { createContext, use, useEffect, useSyncExternalStore } from 'react';

import { makeListeners } from '@/core/base/makeListeners';
import { useIsStartCovered } from '@/platform/app/startCover';

/** True around pop-ups that come by themselves. They wait for the other modals; their own queue orders them. */
export const ComesUnasked = createContext(false);

const openCounts = { asked: 0, unasked: 0 };
const { subscribe, tell } = makeListeners();

function count(kind: keyof typeof openCounts, step: number) {
  openCounts[kind] += step;
  tell();
}

/** For whatever draws the platform's `Modal`. */
export function useCountedModal(isOpen: boolean) {
  const kind = use(ComesUnasked) ? 'unasked' : 'asked';
  useEffect(() => {
    if (!isOpen) return;
    count(kind, 1);
    return () => count(kind, -1);
  }, [isOpen, kind]);
}

/** For the queue of pop-ups: one would now interrupt the user, or the splash, and iOS wouldn't show it at all. */
export function useIsModalOpen() {
  const isStartCovered = useIsStartCovered();
  return useSyncExternalStore(subscribe, () => openCounts.asked > 0) || isStartCovered;
}

export const isAnythingOpen = () => openCounts.asked + openCounts.unasked > 0;

/** For hints, which also wait for the pop-ups. */
export function useIsAnythingOpen() {
  const isPopUpOpen = useSyncExternalStore(subscribe, () => openCounts.unasked > 0);
  return useIsModalOpen() || isPopUpOpen;
}
