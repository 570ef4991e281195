import { AppConfig } from '@/core/AppConfig';
import { isObject, objectsIn } from '@/core/base/json';
import { RequestError, requestJson } from '@/core/http/requestJson';
import type { Sent } from '@/models/module/ModuleJson';

export const defaultKPIManagerTypeId = 1;

type SentSummaryItem = Sent<{
  userId: number;
  managerId: number;
  firstName: string;
  lastName: string;
  metricScore: number;
  metricDate: string;
  /** The manager has started a coaching about this score. */
  isActionTaken: boolean;
  isCoachingAccepted: boolean;
}>;

export type KpiSummaryItem = SentSummaryItem & { noOfReportees: number; canBeCoached: boolean };

/** The summary of one user names their newest score at its top too. */
export type KpiSummary<Item = KpiSummaryItem> = Pick<
  SentSummaryItem,
  'userId' | 'metricScore' | 'metricDate'
> & {
  summaryItems: Item[];
};

export type LatestKpi = Sent<{
  userId: number;
  /** A text for a qualitative KPI. */
  kpiScore: number | string;
  metricName: string;
  metricDate: string;
  /** The list is filled for a qualitative KPI. */
  conditionMetaData: Sent<{ metricOptionTargetId: unknown[] }>;
}>;

/** One user's scores, or with user 0 those of a manager's direct reportees. */
async function getKPIMetricsSummary(
  userId = 0,
  managerId = 0,
  managerTypeId = defaultKPIManagerTypeId,
  takeCount = 1,
  skipCount = 0,
): Promise<KpiSummary> {
  const answer = await askMetrics<KpiSummary<SentSummaryItem>>(
    `api/metrics/getMetricsSummary?managerId=${managerId}&managerTypeId=${managerTypeId}&userId=${userId}&takeCount=${takeCount}&skipCount=${skipCount}`,
  );
  const items = objectsIn(answer.summaryItems);
  const reporteesOf = (id: SentSummaryItem['userId']) => items.filter((item) => item.managerId === id);
  const summaryItems = reporteesOf(managerId).map((item) => ({
    ...item,
    noOfReportees: reporteesOf(item.userId).length,
    canBeCoached: !item.isActionTaken,
  }));
  return { ...answer, summaryItems };
}

/** Of the signed-in user. */
const getLatestKpiForUsers = () =>
  askMetrics<LatestKpi>(`v1/api/kpi-scores/users/${AppConfig.getAppUser()?.userId}`);

async function askMetrics<T>(path: string) {
  const url = AppConfig.getMicroServiceUrl(AppConfig.MicroServiceTypes.METRICS, path);
  const answer = await requestJson(url);
  if (!isObject(answer)) throw new RequestError('unreadable', { status: 200 }, url);
  return answer as T;
}

/** An empty answer rejects, as a failed request does. */
export const KpiMetricsService = { getKPIMetricsSummary, getLatestKpiForUsers };
