import { afterLast } from '@/core/base/StringUtils';
import { FileUtils } from '@/core/FileUtils';
import type { PickedMedia } from '@/platform/pickers/DevicePickers';

import { Attachment } from '../attachment/Attachment';

/** An empty list allows every format. The list is taken to be in lower case. */
export const isFileTypeAllowed = ({ fileName, type }: PickedMedia, allowedFileTypes: readonly string[]) =>
  allowedFileTypes.length === 0 ||
  allowedFileTypes.includes(afterLast(fileName, '.').toLowerCase()) ||
  allowedFileTypes.includes(afterLast(type, '/'));

export const onAddFileNameToResponse = (item: PickedMedia, kind: 'Image' | 'Video' | 'Media') => ({
  ...item,
  fileName: item.fileName || (item.uri ? FileUtils.getFileNameFromPath(item.uri) : `${kind}_${Date.now()}`),
});

/** A film's type follows its address. In the browser an address has no extension, and the type stays. */
export const withVideoType = (item: PickedMedia) => {
  const extension = /\.(\w+)$/.exec(item.uri)?.[1];
  return extension ? { ...item, type: `video/${extension}` } : item;
};

const { AUDIO, IMAGE } = Attachment.AttachmentTypes;
const FILTERS: Record<number, string> = { [AUDIO]: 'audio/*', [IMAGE]: 'image/*' };

/** What the document picker offers for one of the `AttachmentTypes`. */
export const getRespectiveFileType = (fileType: number) => FILTERS[fileType] ?? '*/*';
