import { removeFiles } from '@/components/views/modules/cards/downloadedModule';
import { AppConfig } from '@/core/AppConfig';
import type { DownloadGroup } from '@/core/offline/downloadFiles';
import { OfflineStore } from '@/core/OfflineStore';
import type { AuthenticatedUser } from '@/core/user/AuthenticatedUser';
import { isSignedIn } from '@/core/user/isSignedIn';

/** The paths of each download under way. Modules can share a file, and no record names these yet. */
const underWay = new Set<string[]>();

/** Runs a download. If it fails its files go again: without a record no bin would ever find them. */
export async function withoutLeftovers(
  user: AuthenticatedUser,
  entries: DownloadGroup[],
  download: () => Promise<void>,
) {
  const paths = entries.flatMap(({ urls }) => urls.map(AppConfig.getFileBlobFromUrl));
  underWay.add(paths);
  try {
    await download().finally(() => underWay.delete(paths));
  } catch (error) {
    await removeLeftovers(user, paths);
    throw error;
  }
}

async function removeLeftovers(user: AuthenticatedUser, paths: string[]) {
  const stored = await OfflineStore.retrieveModuleDataForUser(user.userName);
  // Only the signed-in user's records can tell which files are still needed.
  if (!isSignedIn(user)) return;
  const awaited = new Set([...underWay].flat());
  await removeFiles(
    paths.filter((path) => !awaited.has(path)),
    stored,
  );
}
