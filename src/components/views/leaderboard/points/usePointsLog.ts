import { useRef } from 'react';

import { type PageRequest, usePagedList } from '@/components/lists/usePagedList';
import { AppConfig } from '@/core/AppConfig';
import { requestList } from '@/core/http/requestList';

import { LeaderboardLogEntry, type LogRecordJson } from './LeaderboardLogEntry';

const PAGE_SIZE = 20;

interface PlacedEntry {
  /** In the whole log. Two events can share a second. */
  place: number;
  entry: LeaderboardLogEntry;
}

/** What has earned the learner points, in the server's order. Events that earned nothing only count for the paging. */
export function usePointsLog() {
  const total = useRef<number>(undefined);

  async function loadPage({ offset, signal }: PageRequest<PlacedEntry>) {
    const records = await fetchLog(offset, signal);
    // Each first page brings its own total: the log has grown since the last.
    if (offset === 0) total.current = records[0]?.totalCount ?? undefined;
    const isFull = records.length === PAGE_SIZE;
    return {
      items: records
        .map((record, index) => ({ place: offset + index, entry: new LeaderboardLogEntry(record) }))
        .filter(({ entry }) => entry.getPointsText()),
      hasMore: total.current ? records.length > 0 && offset + PAGE_SIZE < total.current : isFull,
    };
  }

  return usePagedList(loadPage, { pageSize: PAGE_SIZE, keyOf: ({ place }) => place });
}

async function fetchLog(offset: number, signal: AbortSignal) {
  const query = [
    `fetchCount=${PAGE_SIZE}`,
    `offset=${offset}`,
    `userId=${AppConfig.getAppUser()?.userId}`,
    `timezoneOffsetInMins=${new Date().getTimezoneOffset()}`,
  ].join('&');
  return requestList<LogRecordJson>(
    AppConfig.getMicroServiceUrl(
      AppConfig.MicroServiceTypes.ANALYTICS,
      `api/analytics/getLeaderboardLog?${query}`,
    ),
    { signal },
  );
}
