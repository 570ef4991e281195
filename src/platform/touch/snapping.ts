import { Platform, type ScrollViewProps, type ViewStyle } from 'react-native';

/**
 * The props of a list whose items lie `pitch` apart, and that no fling takes further than the next one. iOS holds
 * a fling back only for an interval. Android cuts an interval to whole pixels, which adds up over a long list.
 */
export const snapsEvery = (pitch: number, count: number): ScrollViewProps => ({
  disableIntervalMomentum: true,
  decelerationRate: 'fast',
  ...(Platform.OS === 'ios'
    ? { snapToInterval: pitch }
    : { snapToOffsets: Array.from({ length: count }, (_, index) => index * pitch) }),
});

/** The style of a list that snaps as it scrolls up and down. Phones go by `snapsEvery` instead. */
export const snapsVertically: ViewStyle = {};

/** The style of an item at which that list stops, with `roomAbove` showing over it. */
export const snapPoint = (_roomAbove: number): ViewStyle => ({});

/** Android leaves a list between two items when a list inside it has handed the drag on. */
export const canRestBetweenSnapPoints: boolean = true;

/** The style of a handle that is dragged in any direction. */
export const takesAllDrags: ViewStyle = {};
