import { BlobPaths, fetchRemoteJson } from '@/core/config/assetStore';
import { buildSettings } from '@/core/state/buildSettings';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

type VersionsByApp = Record<string, { ios?: string; android?: string } | undefined>;

interface AppDataFile {
  /** Of both platforms, whatever its name says. */
  reviewIOSVersion?: VersionsByApp;
  appVersion?: VersionsByApp;
}

export interface StoreVersions {
  /** The store is reviewing this very build. */
  isUnderReview: boolean;
  latest: string;
}

/** What the maker has published about this app on this platform; nothing when the file can't be had. */
export async function fetchStoreVersions(): Promise<StoreVersions | undefined> {
  const url = `${BlobPaths.basePath}/clientcontents/appdata/appdata.json`;
  const file = await fetchRemoteJson<AppDataFile | null>(url).catch(() => undefined);
  if (!file) return undefined;

  const own = (versions?: VersionsByApp) =>
    versions?.[buildSettings.APP_LINK_URL ?? '']?.[PlatformUtils.isiOS() ? 'ios' : 'android'] ?? '';
  const underReview = own(file.reviewIOSVersion);
  return {
    isUnderReview: !!underReview && underReview === buildSettings.VERSION,
    latest: own(file.appVersion),
  };
}
