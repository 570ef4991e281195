import { afterLast } from '@/core/base/StringUtils';
import { convertToJpeg } from '@/platform/images/convertToJpeg';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

import { isHeicImageFile } from './fileKinds';

export interface PickedFile {
  uri: string;
  fileName: string;
  type: string;
  /** In bytes; not known of a converted photo. */
  fileSize?: number;
}

interface PickedPictures {
  assets?: PickedFile[] | null;
}

interface PickedDocument {
  uri: string;
  name: string;
  type: string;
  size?: number;
}

export async function convertHeicToJpg(path: string): Promise<PickedFile> {
  const uri = await convertToJpeg(path);
  // "image/jpg" is no registered type, but it is what the server gets for these.
  return { uri, type: 'image/jpg', fileName: afterLast(uri, '/') };
}

const withoutHeic = (file: PickedFile) => (isHeicImageFile(file.type) ? convertHeicToJpg(file.uri) : file);

/** The first picture picked. A result without one, such as a cancelled pick, comes back as it is. */
export async function getImagePickerFileResponse(
  result: PickedFile | PickedPictures,
): Promise<PickedFile | PickedPictures> {
  const picked = ('assets' in result && result.assets?.[0]) || result;
  return 'uri' in picked && PlatformUtils.isiOS() ? withoutHeic(picked) : picked;
}

/** The first document picked. Anything but a list of them comes back as it is. */
export async function getDocumentPickerFileResponse(
  results: PickedDocument[] | PickedFile,
): Promise<PickedFile | []> {
  if (!Array.isArray(results)) return withoutHeic(results);
  const [first] = results;
  return first
    ? withoutHeic({ uri: first.uri, fileSize: first.size, fileName: first.name, type: first.type })
    : [];
}
