import { type Dispatch, useEffect, useState } from 'react';

import { emptyFn } from '@/core/base/emptyFn';
import { useLatestCallback } from '@/core/base/useLatestCallback';

import { mergeSearches, recentSearchStore } from './recentSearches';
import { type SearchAction, SearchActions, type SearchState } from './searchReducer';

/** Keeps the recent searches on the device. What is stored is never written over before it has been read. */
export function useRecentSearchStore(state: SearchState, dispatch: Dispatch<SearchAction>) {
  const { allStoredRecentSearchInputs: searches, hasReadRecentSearches: hasRead } = state;
  const [store] = useState(recentSearchStore);

  const addToUnread = useLatestCallback(() => {
    if (hasRead || searches.length === 0) return;
    store.read().then((stored) => store.write(mergeSearches(searches, stored)), emptyFn);
  });

  useEffect(() => {
    store
      .read()
      .then((payload) => dispatch({ type: SearchActions.UPDATE_INITIAL_SEARCH_INPUTS, payload }), emptyFn);
    return addToUnread;
  }, [store, dispatch, addToUnread]);

  // At once, because the app may be closed while this screen lies under a module.
  useEffect(() => {
    if (hasRead) void store.write(searches);
  }, [store, hasRead, searches]);
}
