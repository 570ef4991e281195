import type { FilterCategory } from '@/components/filters/FilterCategory';
import { LearningContentLocalFilters } from '@/components/views/search/content/LearningContentLocalFilters';
import {
  applyStoredFilters,
  getModuleFilterFacetParam,
  modifyFacetFieldname,
} from '@/components/views/search/content/LearningContentUtils';
import { getLearningContent } from '@/components/views/search/content/SearchServiceApi';
import type { FacetCategory, LearningItem } from '@/components/views/search/content/searchServiceTypes';
import { getSelectedFacetsFromFilters } from '@/components/views/search/results/facets';
import { getFilterOptions } from '@/components/views/search/results/moduleFacets';
import { getNLPSearchResults } from '@/components/views/search/results/SearchApi';
import { objectsIn } from '@/core/base/json';
import { LEARNING_CONTENT_SORT_KEYS, SEARCH_SORT_KEYS } from '@/models/codes/sortKeys';
import { LearnerModule } from '@/models/module/LearnerModule';

import type { PickedModule } from './pickedModules';

export interface ModuleQuery {
  term: string;
  sortBy: string;
  /** Only the search service sorts, and knows a direction until the coach has chosen a sort. */
  isSorted: boolean;
  /** The sheet's, as the coach has left it. */
  categories: readonly FilterCategory[];
}

interface ModulePage {
  items: PickedModule[];
  total: number;
  /** What the answer can be narrowed by. */
  categories: FilterCategory[];
}

/** Not 50: the server's screens ask for one more than they show. */
export const PAGE_SIZE = 51;

/** By the organisation's search service, which knows artifacts, too. */
export async function searchService(
  { term, sortBy, isSorted, categories }: ModuleQuery,
  skip: number,
  signal: AbortSignal,
): Promise<ModulePage> {
  const { learningContentFilters } = LearningContentLocalFilters.getFilteredContent(
    categories as readonly FacetCategory[],
  );
  const { hits, total, filters } = await getLearningContent(
    {
      term,
      size: PAGE_SIZE,
      skip,
      sortDirection: isSorted ? undefined : LEARNING_CONTENT_SORT_KEYS.A_TO_Z,
      includeFacets: true,
      sortBy,
      filters: [...getModuleFilterFacetParam(), ...learningContentFilters],
      additionalSearchFilters: [],
    },
    signal,
  );
  const facets = (filters ?? []).filter((facet) => Array.isArray(facet?.options));
  return {
    items: objectsIn(hits),
    total: total ?? 0,
    categories: modifyFacetFieldname(applyStoredFilters(facets, [])),
  };
}

const SELF_PACED = { fieldName: 'MODULE_TYPE', options: [{ value: 'self-paced' }] };

/** By the organisation's own server. */
export async function searchModules(
  { term, categories }: ModuleQuery,
  skipCount: number,
  signal: AbortSignal,
): Promise<ModulePage> {
  const answer = await getNLPSearchResults(
    {
      skillId: 0,
      stringParameter: term,
      isTrainerSearch: true,
      pageSize: PAGE_SIZE,
      skipCount,
      sortType: SEARCH_SORT_KEYS.RELEVANCE,
      toExcludeEnrolledModules: false,
      defaultFilters: [],
      moduleIdsToExclude: [],
      toIncludeProficiecyLevelFilter: true,
      filters: [SELF_PACED, ...getSelectedFacetsFromFilters(categories)],
    },
    signal,
  );
  return {
    items: objectsIn(answer.results).map((record) => new LearnerModule(record)),
    total: answer.totalRecordsCount ?? 0,
    categories: getFilterOptions(answer.facets),
  };
}

export const idOf = (module: PickedModule) =>
  'moduleId' in module ? module.moduleId : (module as LearningItem).id;

/** Takes a module out of the choice, or adds it at its end. */
export const toggled = (choice: readonly PickedModule[], module: PickedModule) =>
  choice.some((each) => idOf(each) === idOf(module))
    ? choice.filter((each) => idOf(each) !== idOf(module))
    : [...choice, module];
