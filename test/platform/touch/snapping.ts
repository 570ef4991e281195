import type * as Port from '../../../src/platform/touch/snapping';

export {
  canRestBetweenSnapPoints,
  snapPoint,
  snapsVertically,
  takesAllDrags,
} from '../../../src/platform/touch/snapping';

/** As on Android: a test finds each item's place in the list's `snapToOffsets`. */
export const snapsEvery: typeof Port.snapsEvery = (pitch, count) => ({
  snapToOffsets: Array.from({ length: count }, (_, index) => index * pitch),
});
