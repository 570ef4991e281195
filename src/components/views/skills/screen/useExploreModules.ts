import { useState } from 'react';

import { type PageRequest, usePagedList } from '@/components/lists/usePagedList';
import type { ExploreRow } from '@/components/views/modules/explore/useExploreCard';
import {
  getSelectedFacetsFromFilters,
  type SearchCategory,
  type SelectedFacet,
} from '@/components/views/search/results/facets';
import { getFilterOptions } from '@/components/views/search/results/moduleFacets';
import { getNLPSearchResults } from '@/components/views/search/results/SearchApi';
import { objectsIn } from '@/core/base/json';
import { RequestError } from '@/core/http/requestJson';

const PAGE_SIZE = 10;

export interface OfferedModule {
  /** Stands for the row, because one module may come twice. */
  position: number;
  record: ExploreRow;
}

/** The modules of a skill that the learner could still take, and the filter that the search offers for them. */
export function useExploreModules(skillId: number) {
  const [categories, setCategories] = useState<SearchCategory[]>([]);
  const [filters, setFilters] = useState<SelectedFacet[]>([]);
  const list = usePagedList(loadPage, { pageSize: PAGE_SIZE, keyOf, query: [skillId, filters] });

  async function loadPage({ offset, signal }: PageRequest<OfferedModule>) {
    const answer = await getNLPSearchResults(
      {
        skillId,
        stringParameter: '',
        pageSize: PAGE_SIZE,
        skipCount: offset,
        toExcludeEnrolledModules: true,
        defaultFilters: [],
        toIncludeProficiecyLevelFilter: false,
        filters,
      },
      signal,
    );
    if (!answer) throw new RequestError('unreadable');
    // A filtered answer offers only what is left, and would take the other choices away.
    if (filters.length === 0 && offset === 0 && !signal.aborted)
      setCategories(getFilterOptions(answer.facets));
    const items = objectsIn(answer.results).map((record, index) => ({ position: offset + index, record }));
    return { items, total: answer.totalRecordsCount ?? 0 };
  }

  return {
    list,
    categories,
    filterCount: filters.flatMap(({ options }) => options).length,
    applyFilter(chosen: SearchCategory[]) {
      setCategories(chosen);
      setFilters(getSelectedFacetsFromFilters(chosen));
    },
  };
}

const keyOf = ({ position }: OfferedModule) => position;
