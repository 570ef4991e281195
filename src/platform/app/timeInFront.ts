import { type AppStateName, getAppState, onAppStateChange } from '@/platform/app/appState';

let awayMs = 0;
let leftAt: number | undefined;
let isWatching = false;

/**
 * A clock for what somebody spends on something. It stands still while the app is in the background: a phone can keep a
 * lesson open overnight.
 */
export function timeInFront() {
  if (!isWatching) watch();
  return (leftAt ?? Date.now()) - awayMs;
}

function watch() {
  isWatching = true;
  onAppStateChange(follow);
  // Whoever asks first may do so as the app has just been left.
  follow(getAppState());
}

const follow = (state: AppStateName) => (state === 'active' ? comeBack() : leave());

const leave = () => void (leftAt ??= Date.now());

function comeBack() {
  if (leftAt !== undefined) awayMs += Date.now() - leftAt;
  leftAt = undefined;
}
