import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

import { files } from '@/platform/files/files';

import { type ShrinkPicture, sizeWithin } from './pictureLimits';

export const shrinkPicture: ShrinkPicture = async (uri, limits) => {
  const editor = ImageManipulator.manipulate(uri);
  // Measured once it stands upright: a camera may report the sides of its sensor.
  const whole = await editor.renderAsync();
  const smaller = await editor.resize(sizeWithin(whole, limits)).renderAsync();
  try {
    const { quality: compress, includeBase64: base64 } = limits;
    const saved = await smaller.saveAsync({ format: SaveFormat.JPEG, compress, base64 });
    const fileSize = await files.sizeOf(saved.uri);
    return { ...saved, fileSize };
  } finally {
    for (const held of [whole, smaller, editor]) held.release();
  }
};
