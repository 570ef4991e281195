import { useState } from 'react';

import type { ListHandle, ListReport } from '@/components/views/home/homeSlots';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import type { DashboardWidgetProps } from '@/navigation/slots';

/** Joins a widget's header to the list under it, which another feature owns. */
export function useListReport({ navigation, logInfo }: DashboardWidgetProps) {
  const [count, setCount] = useState(0);
  const [list, setList] = useState<ListHandle>();
  const [isEmpty, setIsEmpty] = useState(false);

  const setWidgetProps = useLatestCallback((report: ListReport) => {
    if (report.count !== undefined) setCount(report.count);
    if (report.listRef) setList(report.listRef);
  });

  return {
    count,
    isEmpty,
    setIsEmpty,
    scrollToStart: list && (() => list.scrollToOffset({ offset: 0, animated: true })),
    listProps: { navigation, logInfo, horizontal: true, showLimitedItems: true, onRendered: setWidgetProps },
  };
}
