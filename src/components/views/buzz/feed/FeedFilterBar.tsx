import { useRef } from 'react';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { AppTwoLevelFilters } from '@/components/filters/AppTwoLevelFilters';
import { FilterBar } from '@/components/filters/FilterBar';
import { SortOptionsModal } from '@/components/filters/SortOptionsModal';

import { type BuzzFilterCategory, BuzzFilterOptions } from './BuzzFilterOptions';
import type { useBuzzFeed } from './useBuzzFeed';

/** How the posts are sorted and filtered, and the boxes in which that is changed. */
export function FeedFilterBar({ feed }: { feed: ReturnType<typeof useBuzzFeed> }) {
  const sortBox = useRef<ModalHandle>(null);
  const filterSheet = useRef<ModalHandle>(null);
  const options = BuzzFilterOptions.getSortOptions();
  const { sort, filter, categories } = feed;

  function apply(chosen: BuzzFilterCategory[]) {
    filterSheet.current?.close();
    feed.applyFilter(chosen);
  }

  return (
    <>
      <FilterBar
        showFilter={categories.length > 0}
        sortBy={options.find(({ key }) => key === sort.key)?.display}
        filterCount={filter.count}
        onPressSortButton={() => sortBox.current?.open()}
        onPressFilterButton={() => filterSheet.current?.open()}
      />
      <SortOptionsModal
        ref={sortBox}
        options={options}
        sortBy={sort.key}
        orderBy={sort.order}
        onSelect={feed.sortWith}
      />
      <AppTwoLevelFilters
        forwardedRef={filterSheet}
        categories={categories}
        filterCount={filter.count}
        isClearAllEnabled={false}
        onApply={apply}
        onCancel={() => filterSheet.current?.close()}
      />
    </>
  );
}
