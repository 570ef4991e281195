import { SortFilterBar } from '@/components/filters/SortFilterBar';

import { BuzzFilterOptions } from './BuzzFilterOptions';
import type { useBuzzFeed } from './useBuzzFeed';

/** How the posts are sorted and filtered, and the boxes in which that is changed. */
export const FeedFilterBar = ({ feed }: { feed: ReturnType<typeof useBuzzFeed> }) => (
  <SortFilterBar
    sort={{
      options: BuzzFilterOptions.getSortOptions(),
      sortBy: feed.sort.key,
      orderBy: feed.sort.order,
      onSelect: feed.sortWith,
    }}
    filter={{ categories: feed.categories, filterCount: feed.filter.count, onApply: feed.applyFilter }}
  />
);
