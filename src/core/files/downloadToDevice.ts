import { pathUnder } from '@/core/base/fileNames';
import { getFileMimeType } from '@/core/base/mimeTypes';
import { files } from '@/platform/files/files';
import type { DownloadOptions } from '@/platform/files/FileSystem';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

import { downloadFile } from './downloadFile';

/** Not the documents folder itself, where a name could be that of the offline database or a user's copies. */
const keptFilesFolder = () => pathUnder(files.documentFolder(), 'Downloads');

/**
 * Fetches a file for the user to keep: into Downloads on Android, into the app's documents on iOS.
 * A name that comes from a title or an address is made by `getFileNameToKeep`.
 * Resolves with a path that can be shared or opened.
 */
export async function downloadToDevice(
  url: string,
  name: string,
  { mimeType = getFileMimeType(name), ...options }: DownloadOptions & { mimeType?: string } = {},
): Promise<string> {
  const hasDownloads = PlatformUtils.isAndroid();
  const path = pathUnder(hasDownloads ? files.cacheFolder() : keptFilesFolder(), name);
  await downloadFile(url, path, options);
  if (hasDownloads) await files.copyToDownloads(path, mimeType);
  return path;
}
