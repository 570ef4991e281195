import { AppConfig } from '@/core/AppConfig';
import { objectsIn, parseList, parseObject } from '@/core/base/json';
import type { DownloadGroup } from '@/core/offline/downloadFiles';
import type { StoredModule } from '@/core/offline/storedModules';
import { OfflineStore } from '@/core/OfflineStore';
import type { LearnerModule, LearnerModuleJson } from '@/models/module/LearnerModule';
import { files } from '@/platform/files/files';

/** Lets the downloaded record follow the list's. A list sends no activities, and the download is useless without. */
export async function refreshStoredCopy(module: LearnerModule) {
  const { userName, stored } = await findStored(module.moduleId);
  if (!stored) return;
  const latest = parseObject<LearnerModuleJson>(module.toString());
  const activities = latest?.activities?.length
    ? latest.activities
    : parseObject<LearnerModuleJson>(stored.moduleData)?.activities;
  const record = { ...latest, moduleId: module.moduleId, activities };
  await OfflineStore.persistModuleData(userName, record);
}

/** True when the module is gone. While one of its files remains, so does its record, for another try. */
export async function deleteDownloadedModule(moduleId: number) {
  const { userName, stored, others } = await findStored(moduleId);
  if (!stored) return false;
  const stillNeeded = new Set(others.flatMap(pathsOf));
  const paths = pathsOf(stored).filter((path) => !stillNeeded.has(path));
  const removals = await Promise.allSettled(paths.map((path) => files.remove(path)));
  if (removals.some(({ status }) => status === 'rejected')) return false;
  return OfflineStore.removeModule(userName, moduleId);
}

const pathsOf = ({ fileUrls }: StoredModule) =>
  objectsIn(parseList<Partial<DownloadGroup>>(fileUrls))
    .flatMap(({ urls }) => urls ?? [])
    .map((url) => AppConfig.getFileBlobFromUrl(url));

async function findStored(moduleId: number) {
  const userName = AppConfig.getAppUser()?.userName ?? '';
  // The store refuses when offline use is not allowed.
  const all = await OfflineStore.retrieveModuleDataForUser(userName).catch((): StoredModule[] => []);
  const stored = all.find((each) => each.moduleId === moduleId);
  return { userName, stored, others: all.filter((each) => each !== stored) };
}
