import { addFileExtensionInFileName, replaceSpaceInFileName } from '@/core/base/fileNames';
import { getFileMimeType } from '@/core/base/mimeTypes';
import { afterLast } from '@/core/base/StringUtils';
import { isVideoFile } from '@/core/files/fileKinds';

export interface FileToUpload {
  uri: string;
  fileName?: string;
  type?: string;
}

/** The name and the kind under which the server gets to know a file. */
export function describeUpload({ uri, fileName = '', type }: FileToUpload) {
  const cleanName = replaceSpaceInFileName(fileName);
  const extension = type ? afterLast(type, '/') : afterLast(cleanName, '.');
  const isVideo = isVideoFile(extension);
  return {
    fileName: isVideo ? addFileExtensionInFileName(cleanName, extension) : cleanName,
    // Not every picker's address ends in the file's name.
    type: type || getFileMimeType(uri) || getFileMimeType(cleanName),
    isVideo,
  };
}
