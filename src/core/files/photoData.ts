import { getFileMimeType } from '@/core/base/mimeTypes';
import { afterLast } from '@/core/base/StringUtils';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { files } from '@/platform/files/files';
import type { PickedMedia } from '@/platform/pickers/DevicePickers';

import { fetchBase64 } from './fetchBase64';

const dataUrl = (extension: string, content: string) => `data:image/${extension};base64,${content}`;

const isPicture = (extension: string) => getFileMimeType(extension).startsWith('image/');

/** An address may end in "/photo/123", or hold no dot but the host's. */
function extensionOf(address: string, mimeType = '') {
  const [path = ''] = address.split(/[?#]/);
  return [afterLast(path, '.'), afterLast(mimeType, '/')].find(isPicture) ?? 'jpeg';
}

/** The server takes a photo only as its content, also one that hasn't changed. None is null. */
export async function convertImageToDataUrl(image: string): Promise<string | null> {
  if (!image || image.startsWith('data:')) return image || null;
  return dataUrl(extensionOf(image), await fetchBase64(image));
}

/** A photo that the device had to convert may come without its content. */
export async function pickedPhotoData({ uri, fileName, type, base64 }: PickedMedia): Promise<string> {
  const name = PlatformUtils.isiOS() ? fileName : uri;
  return dataUrl(extensionOf(name, type), base64 || (await files.readBase64(uri)));
}
