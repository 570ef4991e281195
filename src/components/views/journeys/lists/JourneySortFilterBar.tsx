import { SortFilterBar } from '@/components/filters/SortFilterBar';

import type { useJourneyFilter } from './useJourneyFilter';

/** The bar under the learner's standard journeys, with its two sheets. */
export const JourneySortFilterBar = ({ filter }: { filter: ReturnType<typeof useJourneyFilter> }) => (
  <SortFilterBar
    sort={{
      options: filter.sortOptions,
      sortBy: filter.sort.key,
      renderArrowImage: false,
      onSelect: filter.sortWith,
    }}
    filter={{
      categories: filter.categories,
      filterCount: filter.filterCount,
      onApply: filter.applyFilter,
      onReset: filter.applyFilter,
    }}
  />
);
