import { AppConfig } from '@/core/AppConfig';
import { parseObject } from '@/core/base/json';
import { OfflineStore } from '@/core/OfflineStore';
import { LearnerModule, type LearnerModuleJson } from '@/models/module/LearnerModule';
import { ModuleContainerApi } from '@/models/module/ModuleContainerApi';

const userName = () => AppConfig.getAppUser()?.userName ?? '';

/** The learner's downloads, in the order they were made. One that is unreadable still gets its card, and its bin. */
export async function loadModuleDetails(): Promise<LearnerModule[]> {
  const stored = await OfflineStore.retrieveModuleDataForUser(userName());
  return stored.map(
    ({ moduleId, moduleData }) =>
      new LearnerModule({ ...parseObject<LearnerModuleJson>(moduleData), moduleId }),
  );
}

/** The record is what the list shows; the stored answer is what the module opens with. */
export async function persistModuleData(module: LearnerModule) {
  await Promise.all([
    OfflineStore.persistModuleData(userName(), module),
    OfflineStore.persistDataForUser(
      userName(),
      ModuleContainerApi.getModuleUrl(module.moduleId),
      module.toString(),
    ),
  ]);
}
