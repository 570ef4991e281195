import { AppConfig } from '@/core/AppConfig';
import { objectsIn, parseList, parseObject } from '@/core/base/json';
import type { DownloadGroup } from '@/core/offline/downloadFiles';
import type { StoredModule } from '@/core/offline/storedModules';
import { OfflineStore } from '@/core/OfflineStore';
import type { LearnerModule, LearnerModuleJson } from '@/models/module/LearnerModule';
import { files } from '@/platform/files/files';

/** Lets the downloaded record follow the list's. What a list doesn't send stays: offline the module opens with it. */
export async function refreshStoredCopy(module: LearnerModule) {
  const { userName, stored } = await findStored(module.moduleId);
  if (!stored) return;
  const earlier = parseObject<LearnerModuleJson>(stored.moduleData);
  const latest = parseObject<LearnerModuleJson>(module.toString());
  const activities = latest?.activities?.length ? latest.activities : earlier?.activities;
  const record = { ...earlier, ...latest, moduleId: module.moduleId, activities };
  await OfflineStore.persistModuleData(userName, record);
}

/** True when the module is gone. While one of its files remains, so does its record, for another try. */
export async function deleteDownloadedModule(moduleId: number) {
  const { userName, stored, others } = await findStored(moduleId);
  if (!stored) return false;
  if (!(await removeFiles(pathsOf(stored), others))) return false;
  return OfflineStore.removeModule(userName, moduleId);
}

/** Spares the files that one of the given modules needs. True when all the others are gone. */
export async function removeFiles(paths: string[], keptModules: StoredModule[]) {
  const stillNeeded = new Set(keptModules.flatMap(pathsOf));
  const unneeded = paths.filter((path) => !stillNeeded.has(path));
  const removals = await Promise.allSettled(unneeded.map((path) => files.remove(path)));
  return removals.every(({ status }) => status === 'fulfilled');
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
