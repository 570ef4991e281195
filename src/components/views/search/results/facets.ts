import type { FilterCategory, FilterOption } from '@/components/filters/FilterCategory';
import { selectedOptions } from '@/components/filters/filterSelection';
import { objectsIn } from '@/core/base/json';

interface SearchFacetOption extends FilterOption {
  count?: number;
}

/** One way to narrow a search, as the server offers it. */
export interface SearchFacet {
  fieldName: string;
  /** Its own title, such as the name of a user-defined field. */
  titleKey?: string;
  label?: string;
  options?: SearchFacetOption[] | null;
}

/** One group of a request's `filters`. The labels are those that the sheet shows, with their counts. */
export interface SelectedFacet {
  fieldName: string;
  options: Pick<SearchFacetOption, 'label' | 'count' | 'value'>[];
}

/** A facet as the filter sheet takes it: `key` holds the field's name, and `fieldName` the heading. */
export type SearchCategory = FilterCategory<SearchFacetOption>;

export function getSelectedFacetsFromFilters(categories: readonly SearchCategory[]): SelectedFacet[] {
  return categories
    .map((category) => ({
      fieldName: category.key ?? '',
      options: selectedOptions(category).map(({ label, count, value }) => ({ label, count, value })),
    }))
    .filter(({ options }) => options.length > 0);
}

/** The facet's options for the sheet. Ticks go by value: a label changes with its count. */
export function optionsOf(
  facet: SearchFacet,
  selectedFacets: readonly SelectedFacet[],
  showsCount: (count: number) => boolean,
): SearchFacetOption[] {
  // Several facets may have one name: the tags, and each field that the organisation has defined.
  const chosen = selectedFacets
    .filter(({ fieldName }) => fieldName === facet.fieldName)
    .flatMap(({ options }) => options);
  return objectsIn(facet.options).map((option) => ({
    ...option,
    label:
      option.count != null && showsCount(option.count) ? `${option.label} (${option.count})` : option.label,
    isSelected: chosen.some(({ value }) => value === option.value),
  }));
}
