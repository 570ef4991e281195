import { type PropsWithChildren, useState } from 'react';

import { texts } from '@/language/texts';
import { PullToRefresh } from '@/platform/touch/PullToRefresh';
import { accentOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  /** The spinner turns until the promise that it returns has settled. */
  onRefresh: () => unknown;
  /** Keeps it turning, for a refresh that gives no promise. */
  refreshing?: boolean;
  progressViewOffset?: number;
}

/** Pull to refresh: `<ScrollView refreshControl={<AppRefreshControl onRefresh={reload} />}>`. */
export function AppRefreshControl({
  onRefresh,
  refreshing = false,
  ...fromScrollView
}: PropsWithChildren<Props>) {
  const [isWaiting, setIsWaiting] = useState(false);

  async function refresh() {
    setIsWaiting(true);
    try {
      await onRefresh();
    } finally {
      setIsWaiting(false);
    }
  }

  return (
    <PullToRefresh
      {...fromScrollView}
      refreshing={refreshing || isWaiting}
      onRefresh={refresh}
      color={accentOn(CurrentTheme.Theme.WHITE)}
      backgroundColor={CurrentTheme.Theme.WHITE}
      label={texts().common.refreshText}
    />
  );
}
