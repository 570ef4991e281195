import type { TextStyle } from 'react-native';

/** Left alone, a browser draws the letters that a face lacks (Arabic, Hindi) with serifs. */
export const fontStack = (face: string): string => `${face}, system-ui, sans-serif`;

export const boldFallback: TextStyle = { fontWeight: 'bold' };
