import { AppConfig } from '@/core/AppConfig';
import { RequestError, requestJson } from '@/core/http/requestJson';

import type { LearnerModuleJson } from './ModuleJson';

/** Enough of a module to open it, for lists that know only its id. */
export async function getModuleDetailsSummary(moduleId: number | string) {
  const path = `api/module/getModuleDetailsSummaryForVuzuvEruvir/${encodeURIComponent(moduleId)}`;
  const record = await requestJson<LearnerModuleJson | null | undefined>(AppConfig.getApiUrl(path));
  if (!record) throw new RequestError('unreadable');
  return record;
}
