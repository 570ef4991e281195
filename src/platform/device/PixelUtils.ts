import { PixelRatio } from 'react-native';

const appPixelRatio = PixelRatio.get();

export const PixelUtils = {
  /** Device pixels per layout unit. */
  appPixelRatio,
  toNearestPixel: (size: number) => Math.round(size * appPixelRatio) / appPixelRatio,
};
