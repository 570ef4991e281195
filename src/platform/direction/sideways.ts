import type { ViewStyle } from 'react-native';

/** The `x` that scrolls a right-to-left strip by `distance` from its start. Phones count from the left end. */
export const rightToLeftScrollX = (distance: number, maxDistance: number): number => maxDistance - distance;

/** The style of a view that takes sideways drags for itself. Phones need none. */
export const takesSidewaysDrags: ViewStyle = {};

/** The style of a frame whose pages only the app moves. Phones need none. */
export const keepsItsPages: ViewStyle = {};

/** The style of a paging strip whose pages come to rest so far from its edge. Phones go by `snapToInterval`. */
export const snapsInsideBy = (_edge: number): ViewStyle => ({});
