import { LEARNING_CONTENT_SORT_KEYS } from '@/models/codes/sortKeys';

import { LearningContentLocalFilters } from './LearningContentLocalFilters';
import {
  applyStoredFilters,
  getArtifactFilterFacetParam,
  getContentCount,
  getModuleFilterFacetParam,
  getPreAppliedFilterData,
  modifyFacetFieldname,
  storeSelectedFilters,
} from './LearningContentUtils';
import type {
  AdditionalSearchFilter,
  FacetCategory,
  LearningContentType,
  LearningItemsAnswer,
  LearningItemsRequest,
  NewSearchParam,
  SearchServiceFilter,
  StoredFacetSelection,
} from './searchServiceTypes';

export const PAGE_SIZE = 20;
const { RELEVANCE, A_TO_Z, Z_TO_A } = LEARNING_CONTENT_SORT_KEYS;

export interface LearningContentSearch {
  searchText?: string;
  newSearchParam?: NewSearchParam;
  additionalNewSearchParam?: AdditionalSearchFilter;
  /** The filters of `newSearchParam` can't be changed. On unless told otherwise. */
  disabledSelectedFilter?: boolean;
}

/** What the learner has chosen, and what the answers have said about the whole result. */
export interface LearningContentState {
  /** Each choice begins a new round, which asks for the first page. */
  round: number;
  orderBy: string;
  /** Without one, both. */
  type?: LearningContentType;
  currentFilters: SearchServiceFilter[];
  filterCount: number;
  localFilterCategories: StoredFacetSelection[];
  includePreApplied: boolean;
  /** The next answer with matches gets the pre-applied values ticked. */
  isPreAppliedPending: boolean;
  isFirstLanding: boolean;
  filterCategories: FacetCategory[];
  contentCount: ReturnType<typeof getContentCount>;
}

const NO_SELECTION = { currentFilters: [], filterCount: 0, localFilterCategories: [] };

export const FIRST_STATE: LearningContentState = {
  ...NO_SELECTION,
  round: 0,
  orderBy: RELEVANCE,
  includePreApplied: true,
  isPreAppliedPending: true,
  isFirstLanding: true,
  filterCategories: [],
  contentCount: { moduleCount: 0, artifactCount: 0 },
};

export const isLocked = (search: LearningContentSearch) => search.disabledSelectedFilter ?? true;

const TYPE_FILTERS = { module: getModuleFilterFacetParam, artifact: getArtifactFilterFacetParam };

export function requestOf(
  state: LearningContentState,
  { searchText = '', newSearchParam, additionalNewSearchParam }: LearningContentSearch,
  skip: number,
): LearningItemsRequest {
  const preApplied = newSearchParam?.filters;
  return {
    term: newSearchParam?.searchParam || (preApplied ? '' : searchText),
    size: PAGE_SIZE,
    skip,
    sortDirection: state.orderBy === RELEVANCE ? A_TO_Z : Z_TO_A,
    includeFacets: true,
    sortBy: state.orderBy,
    filters: [
      ...state.currentFilters,
      ...(state.type ? TYPE_FILTERS[state.type]() : []),
      ...(state.includePreApplied && preApplied ? preApplied : []),
    ],
    additionalSearchFilters: additionalNewSearchParam ? [additionalNewSearchParam] : [],
  };
}

export const withChoice = (state: LearningContentState, choice: Partial<LearningContentState>) => ({
  ...state,
  ...choice,
  round: state.round + 1,
});

function selectionOf(filterCategories: FacetCategory[]) {
  const { learningContentFilters, filterCount } =
    LearningContentLocalFilters.getFilteredContent(filterCategories);
  const localFilterCategories = storeSelectedFilters(filterCategories);
  return { filterCategories, filterCount, localFilterCategories, currentFilters: learningContentFilters };
}

/** With nothing ticked it is a reset, which also returns to both types. */
export function withSelection(
  state: LearningContentState,
  search: LearningContentSearch,
  categories: FacetCategory[],
) {
  const selection = selectionOf(categories);
  const reset = selection.filterCount === 0 && { type: undefined, isPreAppliedPending: isLocked(search) };
  return withChoice(state, { ...selection, ...reset, includePreApplied: isLocked(search) });
}

export function withFirstPage(
  before: LearningContentState,
  search: LearningContentSearch,
  answer: LearningItemsAnswer,
): LearningContentState {
  const facets = (answer.filters ?? []).filter((facet) => Array.isArray(facet?.options));
  const state = { ...before, isFirstLanding: false, contentCount: getContentCount(facets) };
  // The sheet keeps its options, so that the learner can loosen the filters.
  if (answer.total === 0) return state;

  const prepared = applyStoredFilters(facets, state.localFilterCategories);
  const preApplied = search.newSearchParam?.filters;
  if (!preApplied?.length) return { ...state, filterCategories: modifyFacetFieldname(prepared) };
  if (!state.isPreAppliedPending) return state;

  const marked = modifyFacetFieldname(getPreAppliedFilterData(preApplied, prepared, isLocked(search)));
  const selection = selectionOf(marked);
  const next = { ...state, isPreAppliedPending: false, filterCategories: marked };
  return selection.filterCount > 0 ? withChoice(next, selection) : next;
}
