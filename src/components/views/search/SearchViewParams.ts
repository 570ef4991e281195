import type { SearchInputs } from './SearchContext';

/** `canShowActivityName` and `canShowSkillName` are on unless told otherwise. */
export interface SearchViewParams extends Omit<SearchInputs, 'searchText'> {
  searchText?: string | null;
  /** The screen opens on the results. By default, when it is given a text. */
  triggerAutomaticSearch?: boolean;
  /** Back leads home. */
  isDeepLinking?: boolean;
  /** Without effect: the screen always draws at once. */
  canDelayRender?: boolean;
}

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    SearchView: SearchViewParams | undefined;
  }
}
