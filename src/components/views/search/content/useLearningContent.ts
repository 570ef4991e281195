import { useState } from 'react';

import { countSelected } from '@/components/filters/filterSelection';
import { LoadingState } from '@/components/lists/LoadingState';
import { type PagedItems, usePagedList } from '@/components/lists/usePagedList';
import { useBusEvent } from '@/core/state/useBusEvent';

import {
  FIRST_STATE,
  type LearningContentSearch,
  PAGE_SIZE,
  requestOf,
  withChoice,
  withFirstPage,
  withSelection,
} from './learningContentState';
import { getLearningContent } from './SearchServiceApi';
import type { FacetCategory, LearningContentType, LearningItem } from './searchServiceTypes';

/** The hits of one search, page by page, and the ways to narrow it. */
export function useLearningContent(search: LearningContentSearch) {
  const [state, setState] = useState(FIRST_STATE);
  const [beforeReset, setBeforeReset] = useState<{ items: readonly LearningItem[]; query: string }>();
  const queryOf = (round: number) => JSON.stringify([round, search]);
  const query = queryOf(state.round);

  const list: PagedItems<LearningItem> = usePagedList(
    async ({ offset, signal }) => {
      const answer = await getLearningContent(requestOf(state, search, offset), signal);
      // Further pages repeat the facets, and new ones would wipe the ticks in an open sheet.
      if (offset === 0 && !signal.aborted)
        setState((now) => (now.round === state.round ? withFirstPage(now, search, answer) : now));
      return { items: answer.hits ?? (offset === 0 && answer.total ? list.items : []), total: answer.total };
    },
    { pageSize: PAGE_SIZE, keyOf: ({ type, id }) => `${type}:${id}`, query },
  );
  useBusEvent('refreshSearchResults', list.renew);

  function applyFilters(categories: FacetCategory[]) {
    const keepsCards = countSelected(categories) === 0 && list.items.length > 0;
    setBeforeReset(keepsCards ? { items: list.items, query: queryOf(state.round + 1) } : undefined);
    setState(withSelection(state, search, categories));
  }

  // After a reset the cards stay until the answer replaces them.
  const isResetting = beforeReset?.query === query && list.loadingState === LoadingState.FETCHING;
  return {
    state,
    list: isResetting
      ? { ...list, items: beforeReset.items, loadingState: LoadingState.FETCHED_AND_AVAILABLE }
      : list,
    applyFilters,
    sortBy: (orderBy: string) => setState((now) => withChoice(now, { orderBy })),
    showOnly: (type: LearningContentType) => setState((now) => withChoice(now, { type })),
  };
}
