import { AppConfig } from '@/core/AppConfig';
import { emptyFn } from '@/core/base/emptyFn';
import { type JsonRequestOptions, RequestError, requestJson } from '@/core/http/requestJson';
import type { ArtifactJson } from '@/models/artifact/Artifact';
import type { LearnerModuleJson } from '@/models/module/LearnerModule';
import { getAllProviders } from '@/models/partners/getAllProviders';

import type { SearchFacet, SelectedFacet } from './facets';

interface SearchRequest {
  stringParameter: string;
  /** With 0, only the facets come. */
  pageSize: number;
  skipCount: number;
  /** The server also takes an empty object for none. */
  filters?: SelectedFacet[] | Record<string, never>;
  skillId?: number | string;
}

interface ModuleSearchRequest extends SearchRequest {
  sortType?: string;
  toExcludeEnrolledModules?: boolean;
  /** The server's spelling. */
  toIncludeProficiecyLevelFilter?: boolean;
  isTrainerSearch?: boolean;
  defaultFilters?: never[];
  moduleIdsToExclude?: number[];
}

interface ModuleSearchAnswer {
  results?: LearnerModuleJson[] | null;
  facets?: SearchFacet[] | null;
  filterFacets?: SearchFacet[] | null;
  totalRecordsCount?: number;
}

export interface ArtifactSearchRequest extends SearchRequest {
  filterEnrolledArtifacts?: boolean;
}

export interface ArtifactSearchAnswer {
  results?: ArtifactJson[] | null;
  filterFacets?: SearchFacet[] | null;
  count?: number;
}

export interface SuggestionHit {
  /** A number for a module, anything else for an artifact. */
  id: number | string;
  name?: string;
  imageUrl?: string;
  skillId?: number | string;
}

export const getNLPSearchResults = (body: ModuleSearchRequest, signal?: AbortSignal) =>
  withPartners(post<ModuleSearchAnswer>('api/module/nlpsearch', body, signal));

export const getSafeSearchResults = (text: string, signal?: AbortSignal) =>
  withPartners(
    post<LearnerModuleJson[]>('api/module/safesearch', { skillId: 0, stringParameter: text.trim() }, signal),
  );

export const getArtifactSearchResults = (body: ArtifactSearchRequest, signal?: AbortSignal) =>
  post<ArtifactSearchAnswer>('api/artifacts/search', body, signal);

export const getEnrolledArtifacts = (skillId: number | string, signal?: AbortSignal) =>
  ask<ArtifactSearchAnswer>(
    AppConfig.getApiUrl(`api/artifacts/enrolled?skillId=${encodeURIComponent(skillId)}`),
    { signal },
  );

export const getAutoComplete = (term: string, signal?: AbortSignal) =>
  ask<string[]>(serviceUrl('autocomplete', term), { signal });

export const getSuggestions = (term: string, signal?: AbortSignal) =>
  ask<{ hits?: SuggestionHit[] | null }>(serviceUrl('suggest', term), { signal });

const serviceUrl = (path: string, term: string) =>
  AppConfig.getMicroServiceUrl(
    AppConfig.MicroServiceTypes.SEARCH_SERVICE,
    `/v1/search/${path}?term=${encodeURIComponent(term)}`,
  );

const post = <Answer>(path: string, body: object, signal?: AbortSignal) =>
  ask<Answer>(AppConfig.getApiUrl(path), { method: 'POST', body, signal });

async function ask<Answer>(url: string, options: JsonRequestOptions) {
  const answer = await requestJson<Answer | null | undefined>(url, options);
  if (!answer) throw new RequestError('unreadable', undefined, url);
  return answer;
}

/** A module looks its partner up when it is built. Without that list the search still answers. */
async function withPartners<Answer>(request: Promise<Answer>) {
  const answer = await request;
  await getAllProviders().catch(emptyFn);
  return answer;
}
