import type { FetchStatus } from '@/components/lists/useLoader';
import { useWidgetReport } from '@/components/views/skills/catalogue/useWidgetReport';
import { useLatestCallback } from '@/core/base/useLatestCallback';

import type { MySkillsListProps, ScrollableList } from './MySkillsListProps';

/** Tells the list's host what was found. Gives the `ref` through which it learns of the list itself. */
export function useListReports(host: MySkillsListProps, status: FetchStatus, count: number | undefined) {
  useWidgetReport(host, status, count);
  return useLatestCallback((listRef: ScrollableList | null) => {
    if (listRef) host.onRendered?.({ listRef });
  });
}
