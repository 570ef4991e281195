import { useMemo } from 'react';
import { type ImageResizeMode, type ImageStyle, type StyleProp, StyleSheet } from 'react-native';

import { CachedImage } from '@/platform/images/CachedImage';
import {
  addressOf,
  type PictureFit,
  type PictureSize,
  type PictureSource,
} from '@/platform/images/CachedImageProps';

import { useLoadFailure } from './useLoadFailure';

export { addressOf, type PictureSize, type PictureSource };

interface Props {
  source: PictureSource | undefined;
  /** Shown until the picture has come. */
  placeholder?: PictureSource;
  /** "cover" unless this or the style says otherwise. */
  resizeMode?: ImageResizeMode;
  placeholderResizeMode?: ImageResizeMode;
  style?: StyleProp<ImageStyle>;
  accessibilityLabel?: string;
  testID?: string;
  /** For a picture that is zoomed into. */
  keepsAllPixels?: boolean;
  blurRadius?: number;
  onLoad?: (size: PictureSize) => void;
  onError?: (isAbsent: boolean) => void;
  onLoadEnd?: () => void;
}

const fits: Record<ImageResizeMode, PictureFit> = {
  cover: 'cover',
  contain: 'contain',
  stretch: 'fill',
  center: 'scale-down',
  repeat: 'cover',
  none: 'none',
};

const FADE_MS = 250;
const MOST_REMEMBERED = 1000;
const seenAddresses = new Set<string>();

/** The cached picture under all the kit's images. Safe in reused rows: it never shows the last row's. */
export function Picture({ source, resizeMode, placeholderResizeMode, style, ...rest }: Props) {
  const { resizeMode: styledMode, tintColor, ...box } = StyleSheet.flatten(style) ?? {};
  const fit = fits[resizeMode ?? styledMode ?? 'cover'];
  const address = addressOf(source) ?? '';
  const own = useLoadFailure(address);
  // Whoever hears of a failure sees to it, with another picture say.
  const { isMissing, onError } = rest.onError ? { isMissing: false, onError: rest.onError } : own;
  // Fading in what was seen a moment ago makes a list flicker as it scrolls back.
  const isNew = useMemo(() => !seenAddresses.has(address), [address]);

  const remember = (size: PictureSize) => {
    if (seenAddresses.size >= MOST_REMEMBERED) seenAddresses.clear();
    // An author's text may hold whole pictures as their addresses: too much to keep.
    if (!address.startsWith('data:')) seenAddresses.add(address);
    rest.onLoad?.(size);
  };

  return (
    <CachedImage
      {...rest}
      source={isMissing ? undefined : source}
      fit={fit}
      placeholderFit={placeholderResizeMode ? fits[placeholderResizeMode] : fit}
      fadeMs={isNew && typeof source !== 'number' ? FADE_MS : undefined}
      tintColor={typeof tintColor === 'string' ? tintColor : undefined}
      // A style from a sheet is much cheaper to apply than a copy of it.
      style={styledMode || tintColor ? box : style}
      onLoad={remember}
      onError={onError}
    />
  );
}
