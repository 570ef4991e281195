import { Dimensions } from 'react-native';

import {
  type Orientation,
  type OrientationLock,
  OrientationStates,
  windowOrientation,
} from './orientationStates';

const locks = {
  PORTRAIT: 'portrait-primary',
  LANDSCAPE: 'landscape',
  'LANDSCAPE-LEFT': 'landscape-primary',
  'LANDSCAPE-RIGHT': 'landscape-secondary',
} as const;

/** Only a phone's browser can lock, and only in full screen. Elsewhere the window keeps its shape. */
export function lockOrientation(lock: OrientationLock) {
  const change = async () =>
    lock === 'NONE' ? screen.orientation.unlock() : screen.orientation.lock(locks[lock]);
  change().catch(() => {});
}

/** The window's shape counts, not the display's: a narrow window on a desk is a phone held upright. */
function currentOrientation(): Orientation {
  const isTurnedOver = screen.orientation.type.endsWith('secondary');
  if (windowOrientation() === OrientationStates.LANDSCAPE)
    return isTurnedOver ? OrientationStates.LANDSCAPE_RIGHT : OrientationStates.LANDSCAPE_LEFT;
  return isTurnedOver ? OrientationStates.PORTRAIT_UPSIDEDOWN : OrientationStates.PORTRAIT;
}

export const readOrientation = async (): Promise<Orientation> => currentOrientation();

export function onOrientationChange(listener: (orientation: Orientation) => void) {
  const report = () => listener(currentOrientation());
  const resizing = Dimensions.addEventListener('change', report);
  screen.orientation.addEventListener('change', report);
  return () => {
    resizing.remove();
    screen.orientation.removeEventListener('change', report);
  };
}
