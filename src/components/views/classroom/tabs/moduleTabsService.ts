import type { Page } from '@/components/lists/pages';
import type { PageRequest } from '@/components/lists/usePagedList';
import { AppConfig } from '@/core/AppConfig';
import { objectsIn } from '@/core/base/json';
import { requestJson } from '@/core/http/requestJson';
import type { ActivityJson } from '@/models/activity/Activity';
import { onGroupVariantsOfActivities } from '@/models/module/activityVariants';

export interface ModuleLearner {
  /** The place in the whole list: two learners may have the same name. */
  position: number;
  name: string;
}

interface LearnerRecord {
  userDisplayName?: string | null;
  totalCount?: number | null;
}

export async function getActivitiesUnderModule(moduleId: number, signal: AbortSignal) {
  const path = `api/activity/getActivitiesUnderModuleForLearner/${encodeURIComponent(moduleId)}`;
  const answer = await requestJson<ActivityJson[] | null>(AppConfig.getApiUrl(path), { signal });
  return onGroupVariantsOfActivities(answer);
}

export async function getModuleAudienceDetail(
  moduleId: number,
  { offset, limit, signal }: PageRequest<ModuleLearner>,
): Promise<Page<ModuleLearner>> {
  const query =
    `offset=${offset}&fetchCount=${limit}&moduleId=${encodeURIComponent(moduleId)}` +
    '&fetchTotalCount=true&fetchDistinctBatchUsersCount=true';
  const url = AppConfig.getMicroServiceUrl(
    AppConfig.MicroServiceTypes.ANALYTICS,
    `api/analytics/getLearnerModuleAnalytics?${query}`,
  );
  const records = objectsIn(await requestJson<LearnerRecord[] | null>(url, { signal }));
  return {
    items: records.map((record, index) => ({ position: offset + index, name: record.userDisplayName ?? '' })),
    total: offset === 0 ? records[0]?.totalCount || records.length : undefined,
  };
}
