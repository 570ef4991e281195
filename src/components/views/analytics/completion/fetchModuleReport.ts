import type { MonthRange } from '@/components/views/analytics/summary/monthRange';
import { AppConfig } from '@/core/AppConfig';
import { requestList } from '@/core/http/requestList';
import type { Sent } from '@/models/module/ModuleJson';
import { type PeopleReporteeType } from '@/models/people/PeopleAnalyticsApi';

/** How far a manager's people are with one module. */
export type ModuleReport = { moduleId: number; moduleType: number } & Sent<{
  moduleName: string;
  moduleImage: string;
  skillName: string;
  moocCourseProviderName: string;
  userCount: number;
  completionCount: number;
  /** 0 without any assessment. */
  averageScore: number;
  passPercentage: number;
}>;

interface ModuleReportQuery {
  managerTypeId: number;
  reporteeType: PeopleReporteeType;
  range: MonthRange;
}

/** An empty answer rejects, as a failed request does. */
export function fetchModuleReport(
  { managerTypeId, reporteeType, range }: ModuleReportQuery,
  signal?: AbortSignal,
) {
  const url = AppConfig.getApiUrl('api/organisationalanalytics/getOrganisationReportByModules');
  const body = {
    managerTypeId,
    managerId: AppConfig.getAppUser()?.userId,
    reporteeType,
    startDate: range.from,
    endDate: range.to,
  };
  return requestList<ModuleReport>(url, { method: 'POST', body, signal });
}
