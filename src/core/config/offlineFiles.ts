import { digestOf } from '@/core/base/digestOf';
import { pathUnder, replaceSpaceInFileName, safePathPiece } from '@/core/base/fileNames';
import { before } from '@/core/base/StringUtils';
import { session } from '@/core/state/session';
import { files } from '@/platform/files/files';
import { NativeAdapter } from '@/platform/files/nativeAdapter';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

/** The last two pieces of the address's path. The query has no say: its signature changes, and may hold a "/". */
export function getFileNameAndFolderPath(url: string) {
  const [name = '', folder] = before(url, '?').split('/').reverse();
  return {
    fileName: safePathPiece(nameOfCopy(decodeIfPossible(before(name, '!')))),
    folderName: safePathPiece(folder),
  };
}

const LETTER_BEYOND_ASCII = /(?!\w)[\p{L}\p{M}\p{N}]/u;

/** Cleaning leaves "_.pdf" of every Hindi or Arabic name: a digest keeps their copies apart. */
function nameOfCopy(name: string) {
  const cleaned = replaceSpaceInFileName(name);
  if (!LETTER_BEYOND_ASCII.test(name)) return cleaned;
  return cleaned.replace(/(\.\w+)?$/, `_${digestOf(name).slice(0, 10)}$1`);
}

/** Holds all that the signed-in user has downloaded. */
export function offlineFolder() {
  const { user } = session;
  if (!user) throw new Error('Offline files belong to a user, and nobody is signed in');
  return pathUnder(files.documentFolder(), `.${user.userId}-${safePathPiece(user.dbPointer)}`);
}

/** Where the signed-in user's copy of a file lies, or will lie once it is downloaded. */
export function getFileBlobFromUrl(url: string) {
  const { folderName, fileName } = getFileNameAndFolderPath(url);
  return pathUnder(offlineFolder(), folderName, fileName);
}

/** What a picture or a document view should load. */
export const getOfflineUrl = (url: string) =>
  copyWhileOffline(url, async (path) =>
    PlatformUtils.isiOS() ? path : `data:image/jpg;base64,${await NativeAdapter.getFileBase64(path)}`,
  );

export const getOfflineVideoUrl = (url: string) =>
  copyWhileOffline(url, async (path) => (PlatformUtils.isiOS() ? path : NativeAdapter.getVideoUrl(path)));

/** For pages that are shown one by one. The network may come back meanwhile, but a stored address is good only for a while. */
export const getOfflinePageUrl = (url: string) => copyWhileOffline(url, files.addressOf);

export const getInteractiveActivityUrl = (url: string) =>
  copyWhileOffline(url, NativeAdapter.getInteractivePackageUrl);

/** Always settles: without a readable copy the view gets the address itself, and shows its own failure. */
async function copyWhileOffline(url: string, open: (path: string) => Promise<string>) {
  if (session.isOnline || !session.user?.allowOffline()) return url;
  try {
    const path = getFileBlobFromUrl(url);
    return (await files.exists(path)) ? await open(path) : url;
  } catch {
    return url;
  }
}

function decodeIfPossible(text: string) {
  try {
    return decodeURI(text);
  } catch {
    return text;
  }
}
