import { useRef, useState } from 'react';

import { usePagedList } from '@/components/lists/usePagedList';
import {
  JourneyApi,
  type OpenJourney,
  type OpenJourneysAnswer,
} from '@/components/views/journeys/JourneyApi';
import { objectsIn } from '@/core/base/json';

import {
  type CatalogueCategory,
  filterBodyOf,
  parseToFilterFormat,
  selfEnrollableJourneyFilterCount,
  selfEnrollableJourneySortOptions,
} from './JourneyFilterOptions';
import { PAGE_SIZE, searchPath } from './searchJourneys';

const NOTHING_TO_FILTER: CatalogueCategory[] = [];

/** The server searches, sorts and filters. The opener may bring the first page. */
export function useJourneyCatalogue(firstPage: OpenJourneysAnswer | undefined) {
  const given = useRef(firstPage);
  const [searchText, setSearchText] = useState('');
  const [sortKey, setSortKey] = useState(1);
  const [categories, setCategories] = useState(NOTHING_TO_FILTER);
  const [resets, setResets] = useState(0);
  const sortOptions = selfEnrollableJourneySortOptions();
  const sort = sortOptions.find(({ key }) => key === sortKey)!;
  const body = filterBodyOf(categories);

  const list = usePagedList<OpenJourney>(
    async ({ offset, signal }) => {
      const path = searchPath({ offset, sortBy: sort.sortBy, order: sort.order, searchText });
      const answer = given.current ?? (await JourneyApi.getSelfEnrolableJourneys(path, body, signal));
      given.current = undefined;
      // Later answers leave the options alone: they may lack what is selected.
      setCategories((known) => (known.length > 0 ? known : parseToFilterFormat(answer.filterfacet)));
      return { items: objectsIn(answer.searchResults), total: answer.totalCount };
    },
    {
      pageSize: PAGE_SIZE,
      keyOf: ({ journeyId }) => journeyId,
      query: { searchText, sortKey, body, resets },
    },
  );

  return {
    list,
    sort,
    sortOptions,
    sortWith: setSortKey,
    categories,
    filterCount: selfEnrollableJourneyFilterCount(body),
    applyFilter: setCategories,
    /** The next answer brings the options anew. */
    resetFilter() {
      setCategories(NOTHING_TO_FILTER);
      setResets(resets + 1);
    },
    search: setSearchText,
  };
}
