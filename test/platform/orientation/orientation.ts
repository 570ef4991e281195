import type { Orientation, OrientationLock } from '@/platform/orientation/orientationStates';

const listeners = new Set<(orientation: Orientation) => void>();
let current: Orientation = 'PORTRAIT';

/** Every lock that was asked for, oldest first. */
export const orientationLocks: OrientationLock[] = [];

export function turnDevice(orientation: Orientation) {
  current = orientation;
  listeners.forEach((listener) => listener(orientation));
}

export const lockOrientation = (lock: OrientationLock) => void orientationLocks.push(lock);

export const readOrientation = async () => current;

export function onOrientationChange(listener: (orientation: Orientation) => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
