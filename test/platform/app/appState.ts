import type { AppStateName } from '../../../src/platform/app/appState';

const listeners = new Set<(state: AppStateName) => void>();
let current: AppStateName = 'active';

/** Sends the app to the background, or brings it back. */
export function setAppState(next: AppStateName) {
  if (next === current) return;
  current = next;
  [...listeners].forEach((listener) => listener(next));
}

export const getAppState = () => current;

export function onAppStateChange(listener: (state: AppStateName) => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
