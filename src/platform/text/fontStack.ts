import type { TextStyle } from 'react-native';

/** A face as a style's `fontFamily`. Phones take the letters that it lacks from the system's font by themselves. */
export const fontStack = (face: string): string => face;

/** Beside a bold face, so that the letters it lacks are bold too. Phones see to that themselves. */
export const boldFallback: TextStyle = {};
