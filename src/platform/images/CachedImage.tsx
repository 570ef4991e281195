import { Image } from 'expo-image';

import { addressOf, type CachedImageProps } from './CachedImageProps';

/** Safe in reused rows: it never shows the last row's picture. */
export function CachedImage({
  fit,
  placeholderFit,
  fadeMs,
  keepsAllPixels,
  onLoad,
  ...image
}: CachedImageProps) {
  return (
    <Image
      {...image}
      recyclingKey={addressOf(image.source)}
      cachePolicy="memory-disk"
      contentFit={fit}
      placeholderContentFit={placeholderFit}
      transition={fadeMs}
      allowDownscaling={!keepsAllPixels}
      onLoad={onLoad && (({ source }) => onLoad(source))}
      accessible={Boolean(image.accessibilityLabel)}
    />
  );
}
