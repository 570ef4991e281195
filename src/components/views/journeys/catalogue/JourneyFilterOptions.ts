import type { FilterCategory, FilterOption } from '@/components/filters/FilterCategory';
import { selectedOptions } from '@/components/filters/filterSelection';
import type { JourneyFilterBody, OpenJourneysAnswer } from '@/components/views/journeys/JourneyApi';
import { objectsIn } from '@/core/base/json';
import { texts } from '@/language/texts';
import { SORT_ORDER_TYPES, type SortOrder } from '@/models/codes/sortKeys';

/** Its key is the member of the request's body that takes the selected values. */
export type CatalogueCategory = FilterCategory<FilterOption<number>> & { key: keyof JourneyFilterBody };

interface CatalogueSortOption {
  key: number;
  display: string;
  sortBy: 'publishedDate' | 'duration' | 'popularity' | 'name';
  order: SortOrder;
}

export function selfEnrollableJourneySortOptions(): CatalogueSortOption[] {
  const { publishedDate, latestFirst, oldestFirst, duration, popularity, name, ascending, descending } =
    texts().filter;
  const { ASCENDING, DESCENDING } = SORT_ORDER_TYPES;
  return [
    { key: 1, display: `${publishedDate} - ${latestFirst}`, sortBy: 'publishedDate', order: DESCENDING },
    { key: 2, display: `${publishedDate} - ${oldestFirst}`, sortBy: 'publishedDate', order: ASCENDING },
    { key: 3, display: `${duration} - ${ascending}`, sortBy: 'duration', order: ASCENDING },
    { key: 4, display: `${duration} - ${descending}`, sortBy: 'duration', order: DESCENDING },
    { key: 5, display: popularity, sortBy: 'popularity', order: DESCENDING },
    { key: 6, display: `${name} - ${ascending}`, sortBy: 'name', order: ASCENDING },
    { key: 7, display: `${name} - ${descending}`, sortBy: 'name', order: DESCENDING },
  ];
}

/** What the server offers to filter by, with nothing selected. Only the server knows what the lengths mean. */
export function parseToFilterFormat(facet: OpenJourneysAnswer['filterfacet']): CatalogueCategory[] {
  const { filter, peopleAnalytics } = texts();
  const category = (
    key: CatalogueCategory['key'],
    fieldName: string,
    filterGroupTitle: string,
    options: [label: string, value: number][],
  ): CatalogueCategory => ({
    key,
    fieldName,
    filterGroupTitle,
    fieldType: 'List',
    value: 0,
    options: options.map(([label, value]) => ({ label, value, isSelected: false })),
  });
  return [
    category(
      'skillFilterValue',
      peopleAnalytics.skillsText,
      filter.selectSkills,
      objectsIn(facet?.skillFilters).map(({ skillName, skillId }) => [skillName, skillId]),
    ),
    category('durationFilterValue', filter.duration, filter.selectDuration, [
      ['0-10 days', 1],
      ['10-30 days', 2],
      ['>30 days', 3],
    ]),
    category(
      'tagFilterValue',
      filter.journeyTags,
      filter.selectJourneyTags,
      objectsIn(facet?.tagFilters).map(({ tagName, tagId }) => [tagName, tagId]),
    ),
  ];
}

export function filterBodyOf(categories: CatalogueCategory[]): JourneyFilterBody {
  const valuesOf = (wanted: keyof JourneyFilterBody) =>
    categories
      .filter(({ key }) => key === wanted)
      .flatMap((category) => selectedOptions(category).flatMap(({ value }) => value ?? []));
  return {
    skillFilterValue: valuesOf('skillFilterValue'),
    durationFilterValue: valuesOf('durationFilterValue'),
    tagFilterValue: valuesOf('tagFilterValue'),
  };
}

export const selfEnrollableJourneyFilterCount = (body: JourneyFilterBody) =>
  Object.values(body).reduce((count, values: unknown[]) => count + values.length, 0);
