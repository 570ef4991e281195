import type { Page } from '@/components/lists/pages';
import { AppConfig } from '@/core/AppConfig';
import { requestList } from '@/core/http/requestList';
import type { Sent } from '@/models/module/ModuleJson';
import { PeopleReporteeType } from '@/models/people/PeopleAnalyticsApi';

export type ModuleLearner = Sent<{
  userDisplayName: string;
  userName: string;
  averageScore: number;
  passCount: number;
  /** Such as "2 Pass and 1 Fail". */
  assesmentResult: string;
  /** When the learner got the module. */
  publishedOn: string;
  completedOn: string;
  isComplete: boolean;
  completionPercentage: number;
}>;

interface LearnersQuery {
  moduleId: number;
  managerTypeId: number;
  reporteeType?: PeopleReporteeType;
  searchText: string;
}

/** One page of the manager's people who have a module, by name. */
export async function fetchModuleLearners(
  { moduleId, managerTypeId, reporteeType, searchText }: LearnersQuery,
  { offset, limit, signal }: { offset: number; limit: number; signal?: AbortSignal },
): Promise<Page<ModuleLearner>> {
  const query =
    `offset=${offset}&fetchCount=${limit}&searchText=${encodeURIComponent(searchText.toLowerCase())}` +
    `&fetchCompletionDetails=true&fetchAssesmentDetail=true&moduleId=${moduleId}&fetchAssesmentResult=true` +
    `&managerId=${AppConfig.getAppUser()?.userId}&managerTypeId=${managerTypeId}` +
    `&fetchNestedReportees=${reporteeType === PeopleReporteeType.EVERYONE}&orderBy=userDisplayName`;
  const url = AppConfig.getMicroServiceUrl(
    AppConfig.MicroServiceTypes.ANALYTICS,
    `api/analytics/getLearnerModuleAnalytics?${query}`,
  );
  return { items: await requestList<ModuleLearner>(url, { signal }) };
}

/** How many assessments were failed: the server tells it only in words. */
export function failFigure(assesmentResult: string | null | undefined) {
  const result = assesmentResult?.trim();
  if (!result) return '';
  return result === 'Fail' ? '1' : (/(\d+)\s*Fail/.exec(result)?.[1] ?? '-');
}
