import { useMemo, useRef, useState } from 'react';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { FilterBar, type FilterBarProps } from '@/components/filters/FilterBar';
import { NO_FILTER_CATEGORIES } from '@/components/filters/FilterCategory';

import {
  getSelectedFacetsFromFilters,
  type SearchCategory,
  type SearchFacet,
  type SelectedFacet,
} from './facets';
import { SearchFilterSheet } from './SearchFilterSheet';

type FacetFilter = ReturnType<typeof useFacetFilter>;

/** What the learner has applied in the filter sheet. */
export function useFacetFilter() {
  const [applied, apply] = useState<SearchCategory[]>(NO_FILTER_CATEGORIES);
  const selectedFacets = useMemo(() => getSelectedFacetsFromFilters(applied), [applied]);
  return { applied, apply, selectedFacets, isInUse: selectedFacets.length > 0 };
}

interface Props extends Pick<FilterBarProps, 'sortBy' | 'onPressSortButton'> {
  filter: FacetFilter;
  /** Those of the last answer. */
  facets?: SearchFacet[] | null;
  toCategories: (facets: Props['facets'], selectedFacets: SelectedFacet[]) => SearchCategory[];
  fetchFacets: (filters: SelectedFacet[], signal: AbortSignal) => Promise<Props['facets']>;
  /** The sheet stays without its bar, so that it can close over a skeleton. */
  showsBar: boolean;
}

/** The bar under the results, and its sheet. */
export function FacetFilterBar({ filter, facets, toCategories, fetchFacets, showsBar, ...sort }: Props) {
  const { applied, selectedFacets } = filter;
  const sheet = useRef<ModalHandle>(null);
  const categories = useMemo(() => {
    const offered = toCategories(facets, selectedFacets);
    // A filter that leaves no results may leave no facets, and must still be there to be taken back.
    return offered.length > 0 ? offered : applied;
  }, [toCategories, facets, selectedFacets, applied]);

  return (
    <>
      {showsBar && (
        <FilterBar
          {...sort}
          showSort={!!sort.onPressSortButton}
          filterCount={selectedFacets.length}
          onPressFilterButton={() => sheet.current?.open()}
        />
      )}
      <SearchFilterSheet
        ref={sheet}
        filterCategories={categories}
        filterCount={selectedFacets.length}
        onTriggerOfDebounce={async (filters, signal) =>
          toCategories(await fetchFacets(filters, signal), filters)
        }
        onCancel={() => sheet.current?.close()}
        onApply={(chosen) => {
          sheet.current?.close();
          filter.apply(chosen);
        }}
      />
    </>
  );
}
