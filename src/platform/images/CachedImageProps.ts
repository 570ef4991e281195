import type { ImageStyle, StyleProp } from 'react-native';

/** A built-in picture, an address, or an address with its headers. */
export type PictureSource = number | string | { uri?: string; headers?: Record<string, string> };

export type PictureFit = 'cover' | 'contain' | 'fill' | 'scale-down' | 'none';

export interface PictureSize {
  width: number;
  height: number;
}

export interface CachedImageProps {
  source: PictureSource | undefined;
  fit: PictureFit;
  /** Shown until the picture has come. */
  placeholder?: PictureSource;
  placeholderFit: PictureFit;
  /** How long the picture takes to appear; at once without it. */
  fadeMs?: number;
  tintColor?: string;
  blurRadius?: number;
  style: StyleProp<ImageStyle>;
  accessibilityLabel?: string;
  testID?: string;
  /** Phones otherwise keep no more pixels than the view has. The view must have the picture's proportions. */
  keepsAllPixels?: boolean;
  /** The size is right in its proportions only. */
  onLoad?: (size: PictureSize) => void;
  /** `isAbsent`: the server has said that there is no such picture. */
  onError?: (isAbsent: boolean) => void;
  onLoadEnd?: () => void;
}

export const addressOf = (source: PictureSource | null | undefined) =>
  typeof source === 'object' ? source?.uri : source?.toString();
