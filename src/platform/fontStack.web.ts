import type { TextStyle } from 'react-native';

/** Left alone, a browser draws the letters that a face lacks (Arabic, Hindi) with serifs. */
export const fontStack = (face: string): string => `${face}, system-ui, sans-serif`;

/** The face itself is bold already, and must not be thickened once more. */
export const boldFallback = { fontWeight: 'bold', fontSynthesisWeight: 'none' } as TextStyle;
