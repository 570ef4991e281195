import { emptyFn } from '@/core/base/emptyFn';
import { pathUnder } from '@/core/base/fileNames';
import { files } from '@/platform/files/files';
import type { DownloadOptions } from '@/platform/files/FileSystem';

let started = 0;

/**
 * Fetches a file to a path (made by `pathUnder`), creating its folders. The file appears there only when it
 * is whole: after a failure or a status outside 200 to 299 this rejects, and an older copy is untouched.
 */
export async function downloadFile(url: string, path: string, options?: DownloadOptions): Promise<void> {
  // When the app ends in the middle, no bin would ever find the half file. The next run writes over it here.
  const partial = pathUnder(files.cacheFolder(), `download-${++started}`);
  try {
    await files.makeFolder(files.cacheFolder());
    await files.makeFolder(path.slice(0, path.lastIndexOf('/')));
    await files.download(url, partial, options);
    await files.move(partial, path);
  } catch (error) {
    await files.remove(partial).catch(emptyFn);
    throw error;
  }
}
