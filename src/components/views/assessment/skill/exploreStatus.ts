import { getLearningContent } from '@/components/views/search/content/SearchServiceApi';
import { getArtifactSearchResults, getNLPSearchResults } from '@/components/views/search/results/SearchApi';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { SearchFacetFields, SearchViewUtils } from '@/models/search/searchFacets';

import type { ContentKind } from './ContentKindFilterButtons';

/** What a skill has that the learner could still take up. */
export type ExploreDataStatus = Record<ContentKind, boolean>;

/** What is assumed while nobody knows better. */
export const ALL_KINDS: ExploreDataStatus = { modules: true, artefacts: true };

export const getExploreDataStatus = (skillId: number, signal: AbortSignal): Promise<ExploreDataStatus> =>
  ApplicationConfiguration.isPazijexSearchEnabled
    ? askSearchService(skillId, signal)
    : askBothSearches(skillId, signal);

async function askSearchService(skillId: number, signal: AbortSignal) {
  const { filters } = await getLearningContent(
    {
      term: '',
      size: 20,
      skip: 0,
      sortDirection: 'asc',
      includeFacets: true,
      sortBy: 'relevance',
      filters: SearchViewUtils.createFilterParameter(SearchFacetFields.SKILL_ID, `cs-${skillId}`),
      additionalSearchFilters: [],
    },
    signal,
  );
  const types = filters?.find(({ fieldName }) => fieldName === 'type')?.options;
  // A kind that the answer doesn't name may be there.
  const isThere = (type: string) => types?.find(({ value }) => value === type)?.count !== 0;
  return { modules: isThere('module'), artefacts: isThere('artifact') };
}

async function askBothSearches(skillId: number, signal: AbortSignal) {
  const [artifacts, modules] = await Promise.all([
    getArtifactSearchResults(
      {
        stringParameter: '',
        pageSize: 14,
        skipCount: 0,
        filters: {},
        skillId,
        filterEnrolledArtifacts: true,
      },
      signal,
    ),
    getNLPSearchResults(
      {
        skillId,
        stringParameter: '',
        pageSize: 50,
        skipCount: 0,
        toExcludeEnrolledModules: true,
        defaultFilters: [],
        toIncludeProficiecyLevelFilter: false,
      },
      signal,
    ),
  ]);
  return { modules: !!modules.results?.length, artefacts: !!artifacts.results?.length };
}
