import { type CheckForUpdate, type DownloadUpdate, metadataOf, updateOf } from './UpdateService';

const library = () => require('expo-updates') as typeof import('expo-updates');

/** The label ("v7") that the running update was published with in its manifest's metadata; none as installed. */
export async function getRunningUpdateLabel(): Promise<string | undefined> {
  const { isEmbeddedLaunch, manifest } = library();
  return isEmbeddedLaunch ? undefined : metadataOf(manifest).label;
}

export const checkForUpdate: CheckForUpdate = async () => {
  // The library rejects in a development build, and in an edition without an update service.
  if (__DEV__ || !library().isEnabled) return undefined;
  const { isAvailable, isRollBackToEmbedded, manifest } = await library().checkForUpdateAsync();
  // Taking a bad update back is an update too.
  return isAvailable || isRollBackToEmbedded ? updateOf(manifest) : undefined;
};

// The library counts files, and those that the device has already count at once: it is "nearly done" while the
// bundle has hardly begun. Only the end of the download may look like its end.
const MOST_WHILE_DOWNLOADING = 0.9;

export const downloadUpdate: DownloadUpdate = async (onProgress) => {
  const subscription = library().addUpdatesStateChangeListener(({ context }) => {
    if (context.isDownloading) onProgress(Math.min(context.downloadProgress, MOST_WHILE_DOWNLOADING));
  });
  try {
    await library().fetchUpdateAsync();
  } finally {
    subscription.remove();
  }
};

/** A plain restart would run the old bundle again. */
export const restartIntoUpdate = () => library().reloadAsync();
