import { useState } from 'react';

import type { FilterCategory } from '@/components/filters/FilterCategory';
import { clearSelection } from '@/components/filters/filterSelection';
import { usePagedList } from '@/components/lists/usePagedList';
import { LEARNING_CONTENT_SORT_KEYS } from '@/models/codes/sortKeys';

import { idOf, type ModuleQuery, PAGE_SIZE, searchModules, searchService } from './moduleSources';
import type { PickedModule } from './pickedModules';

const NO_CATEGORIES: FilterCategory[] = [];
const FIRST_QUERY: ModuleQuery = {
  term: '',
  sortBy: LEARNING_CONTENT_SORT_KEYS.RELEVANCE,
  isSorted: false,
  categories: NO_CATEGORIES,
};

/** The modules that a coach can choose from, page by page, and the ways to narrow them. */
export function useModulePicker(isNewSearchEnabled: boolean) {
  const [query, setQuery] = useState(FIRST_QUERY);
  // The same filters, confirmed again, ask again too.
  const [round, setRound] = useState(0);
  const [offered, setOffered] = useState<FilterCategory[]>();
  const search = isNewSearchEnabled ? searchService : searchModules;

  const list = usePagedList<PickedModule>(
    async ({ offset, signal }) => {
      const { items, total, categories } = await search(query, offset, signal);
      // The sheet keeps what the first answer offers, or a filter couldn't be widened again.
      if (!signal.aborted) setOffered((known) => known ?? categories);
      return { items, total };
    },
    { pageSize: PAGE_SIZE, keyOf: idOf, query: { ...query, round } },
  );

  function change(changes: Partial<ModuleQuery>) {
    setQuery((now) => ({ ...now, ...changes }));
  }

  function filterBy(categories: FilterCategory[]) {
    setOffered(categories);
    change({ categories });
    setRound((count) => count + 1);
  }

  return {
    list,
    term: query.term,
    sortBy: query.sortBy,
    offered: offered ?? NO_CATEGORIES,
    searchFor: (term: string) => change({ term }),
    sort: (sortBy: string) => change({ sortBy, isSorted: true }),
    filterBy,
    resetFilters: () => filterBy(clearSelection(offered ?? NO_CATEGORIES)),
  };
}
