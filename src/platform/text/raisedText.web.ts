import type { TextStyle } from 'react-native';

/** Moves a stretch of text up or down without making its line higher. */
export const raisedText = (script: 'sub' | 'super'): TextStyle => ({
  position: 'relative',
  top: script === 'super' ? -5 : 3,
});
