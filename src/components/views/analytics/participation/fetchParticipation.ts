import type { Page } from '@/components/lists/pages';
import type { MonthRange } from '@/components/views/analytics/summary/monthRange';
import { AppConfig } from '@/core/AppConfig';
import { moment } from '@/core/base/dates';
import { requestList } from '@/core/http/requestList';
import type { Sent } from '@/models/module/ModuleJson';

export type ParticipatingUser = { userId: number } & Sent<{
  userFullName: string;
  userName: string;
  lastLoginTime: string;
  appcount: number;
  webcount: number;
  /** In minutes. */
  timeSpent: number;
}>;

interface ParticipationQuery {
  managerTypeId: number;
  searchText: string;
  range: MonthRange;
}

/** One page of the manager's people, whoever signed in last first. */
export async function fetchParticipation(
  { managerTypeId, searchText, range }: ParticipationQuery,
  { offset, limit, signal }: { offset: number; limit: number; signal?: AbortSignal },
): Promise<Page<ParticipatingUser>> {
  // A whole day later, for the range ends with its last day.
  const end = moment(range.to).add(1, 'day').toDate();
  const query =
    `fetchCount=${limit}&offset=${offset}&orderBy=lastLoginTime&orderByType=desc` +
    `&startTime=${range.from.toISOString()}&endTime=${end.toISOString()}&fetchTotalCount=false` +
    `&timeZoneOffsetInMins=${new Date().getTimezoneOffset()}` +
    `&searchText=${encodeURIComponent(searchText.toLowerCase())}` +
    `&managerId=${AppConfig.getAppUser()?.userId}&managerTypeId=${managerTypeId}`;
  const url = AppConfig.getMicroServiceUrl(
    AppConfig.MicroServiceTypes.ANALYTICS,
    `api/analytics/getLoginAnalyticsByUser?${query}`,
  );
  return { items: await requestList<ParticipatingUser>(url, { signal }) };
}
