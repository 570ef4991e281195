import { PixelRatio } from 'react-native';

import { AppConfig } from '@/core/AppConfig';

/** Android's largest setting, which every screen has room for. iPhones go on to 3.6. */
export const LARGEST_FONT_SCALE = 2;

/** How much larger than usual the user has texts drawn, where the organisation lets them. */
export const fontScale = (isAllowed = AppConfig.allowFontScaling) =>
  isAllowed ? Math.min(PixelRatio.getFontScale(), LARGEST_FONT_SCALE) : 1;

/** A limit of lines for a text that must be read: in a large font the same words take more of them. */
export const linesInLargeFont = (lines: number) => Math.ceil(lines * Math.max(1, fontScale()));
