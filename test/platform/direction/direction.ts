import type { Direction } from '../../../src/platform/direction/direction';

/** Tests set `current` to run right to left; `next` is what the app has asked for. */
export const deviceDirection: { current: Direction; next: Direction; canKeep: boolean } = {
  current: 'ltr',
  next: 'ltr',
  canKeep: true,
};

export const isRTL = () => deviceDirection.current === 'rtl';

export function keepDirection(direction: Direction) {
  if (deviceDirection.canKeep) deviceDirection.next = direction;
  return deviceDirection.canKeep;
}

export { dirProps, textEnd, textStart } from '../../../src/platform/direction/direction';
