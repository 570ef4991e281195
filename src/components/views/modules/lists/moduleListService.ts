import { AppConfig } from '@/core/AppConfig';
import { emptyFn } from '@/core/base/emptyFn';
import { requestList } from '@/core/http/requestList';
import type { LearnerModuleJson } from '@/models/module/LearnerModule';
import { toDate } from '@/models/module/toDate';
import { getAllProviders } from '@/models/partners/getAllProviders';

import type { ModuleListSettings } from './moduleLists';

/** The whole list, newest first; records without the date come last. */
export async function fetchModuleRecords({ path, orderedBy }: ModuleListSettings, signal?: AbortSignal) {
  const [records] = await Promise.all([
    requestList<LearnerModuleJson>(AppConfig.getApiUrl(path), { signal }),
    // The partners decide which courses play inside the app. Without them the modules still show.
    getAllProviders().catch(emptyFn),
  ]);

  return records
    .map((record) => ({ record, time: toDate(record[orderedBy])?.valueOf() || 0 }))
    .sort((one, other) => other.time - one.time)
    .map(({ record }) => record);
}
