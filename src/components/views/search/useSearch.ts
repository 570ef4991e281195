import { type RefObject, useEffect, useReducer, useRef } from 'react';

import { useDelayedCall } from '@/components/timers/useDelayedCall';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { emptyFn } from '@/core/base/emptyFn';
import { objectsIn } from '@/core/base/json';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { markUnasked } from '@/core/http/unasked';

import { getAutoComplete, getSuggestions } from './results/SearchApi';
import type { SearchBarHandle } from './SearchBar';
import {
  initialSearchState,
  SearchActions,
  SearchLoadingState,
  searchReducer,
  SHORTEST_COMPLETED_TEXT,
} from './searchReducer';
import type { SearchViewParams } from './SearchViewParams';
import { useRecentSearchStore } from './useRecentSearchStore';

export const TYPING_PAUSE_MS = 700;

export type Search = ReturnType<typeof useSearch>;

/** The state of the search screen, and what the learner can do to it. */
export function useSearch(params: SearchViewParams, field: RefObject<SearchBarHandle | null>) {
  const givenText = params.searchText ?? '';
  const searchesAtOnce = params.triggerAutomaticSearch ?? givenText !== '';
  const [state, dispatch] = useReducer(searchReducer, undefined, () =>
    initialSearchState({
      searchText: givenText,
      loadingState: searchesAtOnce ? SearchLoadingState.SEARCHED : SearchLoadingState.WAITING_FOR_SEARCH,
      newSearchParam: params.newSearchParam,
      additionalNewSearchParam: params.additionalNewSearchParam,
      disabledSelectedFilter: params.disabledSelectedFilter,
      isNewSearchEnabled: ApplicationConfiguration.isPazijexSearchEnabled,
    }),
  );
  useRecentSearchStore(state, dispatch);
  const isNewSearch = state.isNewSearchEnabled && ApplicationConfiguration.isPazijexSearchEnabled;

  const suggesting = useRef<AbortController>(undefined);
  useEffect(() => () => suggesting.current?.abort(), []);

  async function suggest(text: string) {
    suggesting.current = new AbortController();
    const signal = markUnasked(suggesting.current.signal);
    const completions = await getAutoComplete(text, signal);
    if (signal.aborted || !Array.isArray(completions)) return;
    dispatch({ type: SearchActions.UPDATE_AUTO_COMPLETE, payload: completions.map(String) });
    const { hits } = await getSuggestions(text, signal);
    if (!signal.aborted) dispatch({ type: SearchActions.UPDATE_SUGGESTION, payload: objectsIn(hits) });
  }

  const typing = useDelayedCall((text: string) => {
    suggesting.current?.abort();
    if (isNewSearch && text.length >= SHORTEST_COMPLETED_TEXT) suggest(text).catch(emptyFn);
    if (isNewSearch && text === '') dispatch({ type: SearchActions.CLEAR_SEARCH });
    dispatch({ type: SearchActions.ON_CHANGE_TEXT, payload: text });
  }, TYPING_PAUSE_MS);

  /** Or the pause would end after the results have come, and take them away again. */
  function forgetTyping() {
    typing.cancel();
    suggesting.current?.abort();
  }

  function search(text: string) {
    forgetTyping();
    field.current?.updateSearchText(text);
    dispatch({ type: SearchActions.SEARCH, payload: text });
  }

  /** Not recorded among the recent searches. */
  function showResults(text: string) {
    forgetTyping();
    field.current?.blur();
    dispatch({ type: SearchActions.TRIGGER_AUTO_SEARCH, payload: text });
  }

  // Opened again, the screen only gets new parameters.
  const searchGivenText = useLatestCallback(() => {
    if (!searchesAtOnce) return;
    field.current?.updateSearchText(givenText);
    showResults(givenText);
  });
  useEffect(searchGivenText, [searchGivenText, params]);

  return {
    state,
    dispatch,
    isNewSearch,
    type: typing.schedule,
    search,
    showResults,
    submit(text: string) {
      if (text.trim() !== '' || params.showAllModules) search(text);
    },
    clear() {
      forgetTyping();
      field.current?.updateSearchText('');
      dispatch({ type: SearchActions.CLEAR_SEARCH });
    },
    showVoiceView() {
      forgetTyping();
      dispatch({ type: SearchActions.TRIGGER_AUDIO_SEARCH });
    },
    focus(text: string) {
      if (text === '' && state.allStoredRecentSearchInputs.length > 0)
        dispatch({ type: SearchActions.ON_FOCUS_SEARCH_INPUT });
    },
  };
}
