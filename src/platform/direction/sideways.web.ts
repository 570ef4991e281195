import type { ViewStyle } from 'react-native';

/** Browsers count from the right end, downwards from 0. */
export const rightToLeftScrollX = (distance: number, _maxDistance: number): number => -distance;

/** Or the browser would take the drag, to go back a page or to select text. */
export const takesSidewaysDrags = { touchAction: 'pan-y', userSelect: 'none' } as ViewStyle;

/** Or the browser would scroll the frame to whatever it brings into view on another page. */
export const keepsItsPages = { overflow: 'clip' } as unknown as ViewStyle;

export const snapsInsideBy = (edge: number) => ({ scrollPaddingInline: `${edge}px` }) as ViewStyle;
