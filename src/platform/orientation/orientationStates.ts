import { Dimensions } from 'react-native';

export const OrientationStates = {
  LANDSCAPE: 'LANDSCAPE',
  PORTRAIT: 'PORTRAIT',
  PORTRAIT_UPSIDEDOWN: 'PORTRAITUPSIDEDOWN',
  UNKNOWN: 'UNKNOWN',
  LANDSCAPE_LEFT: 'LANDSCAPE-LEFT',
  LANDSCAPE_RIGHT: 'LANDSCAPE-RIGHT',
} as const;
export type Orientation = (typeof OrientationStates)[keyof typeof OrientationStates];

export type OrientationLock = Exclude<Orientation, 'UNKNOWN' | 'PORTRAITUPSIDEDOWN'> | 'NONE';

/** Known at once, where the device answers later; but the window's shape doesn't tell which side is up. */
export function windowOrientation(): Orientation {
  const { width, height } = Dimensions.get('window');
  return width > height ? OrientationStates.LANDSCAPE : OrientationStates.PORTRAIT;
}

/** index.ts loads this file, so that this is read before anybody can have turned the device. */
export const initialOrientation = windowOrientation();
