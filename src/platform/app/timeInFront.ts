import { onAppStateChange } from '@/platform/app/appState';

let awayMs = 0;
let leftAt: number | undefined;
let isWatching = false;

/**
 * A clock for what somebody spends on something. It stands still while the app is in the background: a phone can keep a
 * lesson open overnight.
 */
export function timeInFront() {
  if (!isWatching) onAppStateChange((state) => (state === 'active' ? comeBack() : leave()));
  isWatching = true;
  return (leftAt ?? Date.now()) - awayMs;
}

const leave = () => void (leftAt ??= Date.now());

function comeBack() {
  if (leftAt !== undefined) awayMs += Date.now() - leftAt;
  leftAt = undefined;
}
