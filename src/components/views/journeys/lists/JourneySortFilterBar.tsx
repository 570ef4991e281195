import { useRef } from 'react';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { AppTwoLevelFilters } from '@/components/filters/AppTwoLevelFilters';
import { FilterBar } from '@/components/filters/FilterBar';
import { SortOptionsModal } from '@/components/filters/SortOptionsModal';

import type { useJourneyFilter } from './useJourneyFilter';

/** The bar under the learner's standard journeys, with its two sheets. */
export function JourneySortFilterBar({ filter }: { filter: ReturnType<typeof useJourneyFilter> }) {
  const sortBox = useRef<ModalHandle>(null);
  const filterSheet = useRef<ModalHandle>(null);

  function apply(categories: typeof filter.categories) {
    filter.applyFilter(categories);
    filterSheet.current?.close();
  }

  return (
    <>
      <FilterBar
        sortBy={filter.sort.display}
        filterCount={filter.filterCount}
        onPressSortButton={() => sortBox.current?.open()}
        onPressFilterButton={() => filterSheet.current?.open()}
      />
      <AppTwoLevelFilters
        forwardedRef={filterSheet}
        categories={filter.categories}
        filterCount={filter.filterCount}
        onApply={apply}
        onReset={apply}
        onCancel={() => filterSheet.current?.close()}
      />
      <SortOptionsModal
        ref={sortBox}
        options={filter.sortOptions}
        sortBy={filter.sort.key}
        renderArrowImage={false}
        onSelect={filter.sortWith}
      />
    </>
  );
}
