import { useSyncExternalStore } from 'react';

let isOpen = false;
const listeners = new Set<() => void>();

/** For the recorder: says when it begins to listen, and when it no longer does. */
export function setMicrophoneOpen(isOpenNow: boolean) {
  isOpen = isOpenNow;
  for (const listener of [...listeners]) listener();
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Videos rest meanwhile: on an iPhone they would take the phone's audio away from the recorder. */
export const useIsMicrophoneOpen = () => useSyncExternalStore(subscribe, () => isOpen);
