import type { TextStyle } from 'react-native';

/** Phones can't raise or lower a stretch of text within its line: an index is told apart by its size alone. */
export const raisedText = (_script: 'sub' | 'super'): TextStyle => ({});
