import { useLayoutEffect, useRef } from 'react';

import { useLoader } from '@/components/lists/useLoader';
import { useRetryWhenBack } from '@/components/lists/useRetryWhenBack';
import { useLatestCallback } from '@/core/base/useLatestCallback';

import type { SearchFacet } from './facets';

const SEARCH_PAGE_SIZE = 14;

interface SearchPage<Row> {
  rows: Row[];
  total: number;
  facets?: SearchFacet[] | null;
  hasMore: boolean;
}

interface Loaded<Row> extends SearchPage<Row> {
  /** Of the last page that has come. */
  skipCount: number;
}

type LoadPage<Row> = (
  range: { skipCount: number; pageSize: number },
  signal: AbortSignal,
) => Promise<SearchPage<Row>>;

/**
 * The results of one query, page by page. Unlike `usePagedList` it keeps a row that comes twice and the
 * facets of the last answer, and `reload` replaces all the rows, so that the list stays where it is.
 */
export function useSearchPages<Row>(loadPage: LoadPage<Row>, query: unknown, pageSize = SEARCH_PAGE_SIZE) {
  const shownUpTo = useRef(0);
  async function loadFromStart(signal: AbortSignal): Promise<Loaded<Row>> {
    const skipCount = shownUpTo.current;
    const page = await loadPage({ skipCount: 0, pageSize: skipCount + pageSize }, signal);
    return { ...page, skipCount };
  }
  const { loader, state, status } = useLoader(loadFromStart, { query, isEmpty: ({ rows }) => !rows.length });
  // Before a new query begins to load, which has no answer and so starts with one page.
  useLayoutEffect(() => {
    shownUpTo.current = state.answer?.data.skipCount ?? 0;
  });

  const loadMore = useLatestCallback(() => {
    const last = loader.getState().answer?.data;
    if (!last?.hasMore) return;
    const skipCount = last.skipCount + pageSize;
    void loader.add(
      (signal) => loadPage({ skipCount, pageSize }, signal),
      (before, page) => ({
        ...page,
        rows: [...before.rows, ...page.rows],
        // The empty page that ends the list is not asked for again by a reload.
        skipCount: page.rows.length > 0 ? skipCount : before.skipCount,
      }),
    );
  });

  useRetryWhenBack(state.addition, loadMore);

  return {
    ...status,
    ...state.answer?.data,
    nextPage: state.addition,
    loadMore,
    updateRows: (change: (row: Row) => Row) =>
      loader.update((all) => ({ ...all, rows: all.rows.map(change) })),
  };
}
