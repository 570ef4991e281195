import { afterLast } from '@/core/base/StringUtils';
import { FileTypeUtils } from '@/core/FileTypeUtils';
import type { PickedMedia } from '@/platform/pickers/DevicePickers';

/** The file with its type, or nothing where it is no picture that a batch can have. Some devices name no type. */
export function asPicture(file: PickedMedia): PickedMedia | undefined {
  const kind = afterLast(file.type || file.fileName, file.type ? '/' : '.');
  return FileTypeUtils.isImageFile(kind)
    ? { ...file, type: file.type || `image/${kind.toLowerCase()}` }
    : undefined;
}
