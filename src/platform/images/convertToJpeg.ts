import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

import { toFileUri } from '@/platform/files/fileUri';

/** The address of a JPEG copy in full quality. Rejects when the platform can't read the picture. */
export async function convertToJpeg(path: string): Promise<string> {
  const picture = await ImageManipulator.manipulate(toFileUri(path)).renderAsync();
  try {
    return (await picture.saveAsync({ format: SaveFormat.JPEG, compress: 1 })).uri;
  } finally {
    picture.release();
  }
}
