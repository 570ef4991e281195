import { useSyncExternalStore } from 'react';

// At the start the app's pictures lie over the first screens, which sign in and load beneath them. Until these can
// be seen, nothing of theirs may come up, take the keyboard, be read out or hear the back button.

let isLaid = false;
const listeners = new Set<() => void>();

function change(isNowLaid: boolean) {
  isLaid = isNowLaid;
  [...listeners].forEach((listener) => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** For whoever draws the cover. Returns the function that tells of its end. */
export function layStartCover() {
  change(true);
  return () => change(false);
}

export const isStartCovered = () => isLaid;

export const useIsStartCovered = () => useSyncExternalStore(subscribe, isStartCovered);

/** Does it at once where nothing is covered. Returns the function that calls it off. */
export function onceStartUncovered(action: () => void) {
  if (!isLaid) {
    action();
    return () => {};
  }
  const stop = subscribe(() => {
    stop();
    action();
  });
  return stop;
}

/** For the system's own questions, which would stand over the cover. */
export const startUncovered = () => new Promise<void>((resolve) => void onceStartUncovered(resolve));
