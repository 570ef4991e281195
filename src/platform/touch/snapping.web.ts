import type { ScrollViewProps, ViewStyle } from 'react-native';

/** The browser snaps by styles alone. */
export const snapsEvery = (_pitch: number, _count: number): ScrollViewProps => ({});

/** The browser would also move the list to keep in place what it takes for the reader's line. */
export const snapsVertically = { scrollSnapType: 'y mandatory', overflowAnchor: 'none' } as ViewStyle;

/** No fling passes it. */
export const snapPoint = (roomAbove: number) =>
  ({ scrollSnapAlign: 'start', scrollSnapStop: 'always', scrollMarginTop: roomAbove }) as ViewStyle;

/** Only under a finger, of which the list is not told. */
export const canRestBetweenSnapPoints: boolean = false;

/** Or the browser would take the drag, to scroll or to select text. */
export const takesAllDrags = {
  touchAction: 'none',
  userSelect: 'none',
  cursor: 'grab',
} as unknown as ViewStyle;
