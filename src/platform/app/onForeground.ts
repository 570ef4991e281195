import { getAppState, onAppStateChange } from '@/platform/app/appState';

/** Tells each time that the app becomes active again. Returns the function that stops listening. */
export function onForeground(listener: () => void): () => void {
  let before = getAppState();
  return onAppStateChange((now) => {
    const hasReturned = before !== 'active' && now === 'active';
    before = now;
    if (hasReturned) listener();
  });
}
