import { Image, type ImageContentFit, type ImageSource } from 'expo-image';
import { useMemo } from 'react';
import { type ImageResizeMode, type ImageStyle, type StyleProp, StyleSheet } from 'react-native';

/** A built-in picture, an address, or an address with its headers. */
export type PictureSource = ImageSource | number | string;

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
  onError?: () => void;
  onLoadEnd?: () => void;
}

const fits: Record<ImageResizeMode, ImageContentFit> = {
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

export const addressOf = (source: PictureSource | null | undefined) =>
  typeof source === 'object' ? source?.uri : source?.toString();

/** The cached picture under all the kit's images. Safe in reused rows: it never shows the last row's. */
export function Picture({
  source,
  placeholder,
  resizeMode,
  placeholderResizeMode,
  style,
  accessibilityLabel,
  ...rest
}: Props) {
  const { resizeMode: styledMode, tintColor, ...box } = StyleSheet.flatten(style) ?? {};
  const fit = fits[resizeMode ?? styledMode ?? 'cover'];
  const address = addressOf(source) ?? '';
  // Fading in what was seen a moment ago makes a list flicker as it scrolls back.
  const isNew = useMemo(() => !seenAddresses.has(address), [address]);

  const remember = () => {
    if (seenAddresses.size >= MOST_REMEMBERED) seenAddresses.clear();
    seenAddresses.add(address);
  };

  return (
    <Image
      {...rest}
      source={source}
      recyclingKey={address}
      cachePolicy="memory-disk"
      contentFit={fit}
      placeholder={placeholder}
      placeholderContentFit={placeholderResizeMode ? fits[placeholderResizeMode] : fit}
      transition={isNew && typeof source !== 'number' ? FADE_MS : undefined}
      tintColor={typeof tintColor === 'string' ? tintColor : undefined}
      accessible={Boolean(accessibilityLabel)}
      accessibilityLabel={accessibilityLabel ?? ''}
      draggable={false}
      style={box}
      onLoad={remember}
    />
  );
}
