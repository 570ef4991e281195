import * as Screen from 'expo-screen-orientation';

import { type Orientation, type OrientationLock, OrientationStates } from './orientationStates';

const orientations: Record<Screen.Orientation, Orientation> = {
  [Screen.Orientation.UNKNOWN]: OrientationStates.UNKNOWN,
  [Screen.Orientation.PORTRAIT_UP]: OrientationStates.PORTRAIT,
  [Screen.Orientation.PORTRAIT_DOWN]: OrientationStates.PORTRAIT_UPSIDEDOWN,
  [Screen.Orientation.LANDSCAPE_LEFT]: OrientationStates.LANDSCAPE_LEFT,
  [Screen.Orientation.LANDSCAPE_RIGHT]: OrientationStates.LANDSCAPE_RIGHT,
};

const locks: Record<OrientationLock, Screen.OrientationLock> = {
  NONE: Screen.OrientationLock.DEFAULT,
  PORTRAIT: Screen.OrientationLock.PORTRAIT_UP,
  LANDSCAPE: Screen.OrientationLock.LANDSCAPE,
  'LANDSCAPE-LEFT': Screen.OrientationLock.LANDSCAPE_LEFT,
  'LANDSCAPE-RIGHT': Screen.OrientationLock.LANDSCAPE_RIGHT,
};

let lastLock = Promise.resolve();

/** Locks take effect in the order of the calls. One that the device refuses leaves the screen as it is. */
export function lockOrientation(lock: OrientationLock) {
  lastLock = lastLock.then(() => Screen.lockAsync(locks[lock])).catch(() => {});
}

export const readOrientation = async (): Promise<Orientation> =>
  orientations[await Screen.getOrientationAsync()];

/** May report the same orientation again. Returns the function that ends the reports. */
export function onOrientationChange(listener: (orientation: Orientation) => void) {
  const subscription = Screen.addOrientationChangeListener(({ orientationInfo }) =>
    listener(orientations[orientationInfo.orientation]),
  );
  return () => Screen.removeOrientationChangeListener(subscription);
}
