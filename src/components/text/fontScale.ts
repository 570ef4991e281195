import { PixelRatio } from 'react-native';

import { AppConfig } from '@/core/AppConfig';

/** How much larger than usual the user has texts drawn, where the organisation lets them. */
export const fontScale = (isAllowed = AppConfig.allowFontScaling) =>
  isAllowed ? PixelRatio.getFontScale() : 1;

/** A limit of lines for a text that must be read: in a large font the same words take more of them. */
export const linesInLargeFont = (lines: number) => Math.ceil(lines * Math.max(1, fontScale()));
