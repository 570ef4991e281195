import type { FilterCategory, FilterOption } from '@/components/filters/FilterCategory';
import type { SortOrder } from '@/models/codes/sortKeys';

export const LearningContentType = { Module: 'module', Artifact: 'artifact' } as const;
export type LearningContentType = (typeof LearningContentType)[keyof typeof LearningContentType];

export interface LearningItem {
  /** A number for a module, a text for an artifact. */
  id: number | string;
  /** One of `LearningContentType`. */
  type: string;
  name?: string;
  imageUrl?: string;
  providerImageUrl?: string;
  skills?: { name: string }[] | null;
  skillId?: number | string;
  /** In seconds. */
  duration?: number | null;
  enrollments?: number | null;
  userStatus?: number | null;
}

export interface FacetOption extends FilterOption {
  count?: number;
}

export interface SearchServiceFacet {
  fieldName: string;
  /** The heading. */
  label: string;
  options: FacetOption[];
  canSkipSort?: boolean;
}

/** A facet as the filter sheet takes it: `fieldName` holds the heading, and `label` the field's name. */
export type FacetCategory = FilterCategory<FacetOption> & { label: string };

export interface StoredFacetSelection extends Pick<FacetOption, 'label' | 'value'> {
  fieldName: string;
}

export interface SearchServiceFilter {
  fieldName: string;
  options: FacetOption[];
  value?: string;
  searchTerm?: string;
  isTruncated?: boolean;
}

export interface AdditionalSearchFilter {
  field: string;
  value: string;
  type: string;
}

/** What another screen opens the search with. */
export interface NewSearchParam {
  filters?: SearchServiceFilter[];
  /** In place of the search text. */
  searchParam?: string;
}

export interface LearningItemsRequest {
  term: string;
  size: number;
  skip: number;
  /** Without one, the sort's own. */
  sortDirection?: SortOrder;
  includeFacets: boolean;
  sortBy: string;
  filters: SearchServiceFilter[];
  additionalSearchFilters: AdditionalSearchFilter[];
}

export interface LearningItemsAnswer {
  hits?: LearningItem[] | null;
  total?: number;
  filters?: SearchServiceFacet[] | null;
}

export interface SearchFeedbackBody {
  isHelpful: boolean;
  comments: string;
  userActionsJson: string;
}
