interface Size {
  width: number;
  height: number;
}

interface PictureLimits {
  maxWidth: number;
  maxHeight: number;
  /** From 0 to 1. */
  quality: number;
  includeBase64: boolean;
}

/** Makes a JPEG of the picture, in its own proportions. */
export type ShrinkPicture = (
  uri: string,
  limits: PictureLimits,
) => Promise<Size & { uri: string; fileSize: number; base64?: string }>;

export function sizeWithin({ width, height }: Size, { maxWidth, maxHeight }: PictureLimits): Size {
  const scale = Math.min(maxWidth / width, maxHeight / height, 1);
  return { width: Math.round(width * scale), height: Math.round(height * scale) };
}
