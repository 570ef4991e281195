import { getFileBlobFromUrl, offlineFolder } from '@/core/config/offlineFiles';
import { downloadFile } from '@/core/files/downloadFile';
import { session } from '@/core/state/session';
import { isSignedIn } from '@/core/user/isSignedIn';
import { files } from '@/platform/files/files';
import { keepOutOfBackups } from '@/platform/files/keepOutOfBackups';

/** The files of one activity. */
export interface DownloadGroup {
  urls: string[];
  cumulativeFileSize?: number;
  fileNameToSave?: string;
}

/**
 * Fetches one file after the other into the user's hidden folder. False at the first failure, and as soon as
 * somebody else has signed in; earlier files stay.
 */
export async function downloadFiles(groups: DownloadGroup[]): Promise<boolean> {
  const { user } = session;
  try {
    // All paths first, so that they are this user's even if another signs in meanwhile.
    const targets = groups.flatMap(({ urls }) => urls).map((url) => ({ url, path: getFileBlobFromUrl(url) }));
    const folder = offlineFolder();
    await files.makeFolder(folder);
    await keepOutOfBackups(folder);
    for (const { url, path } of targets) {
      if (user && !isSignedIn(user)) return false;
      await downloadFile(url, path);
    }
    return true;
  } catch {
    return false;
  }
}

/** A failure is left to show when a file is written there. */
export const makeDirectory = (path: string) => files.makeFolder(path).catch(() => {});

export const createDownloadFolders = (pathPieces: string[]) => makeDirectory(pathPieces.join('/'));
