import { countSelected, selectedOptions } from '@/components/filters/filterSelection';
import type { SortOption } from '@/components/filters/SortOption';
import { texts } from '@/language/texts';
import { LEARNING_CONTENT_SORT_KEYS } from '@/models/codes/sortKeys';

import { toFilter } from './LearningContentUtils';
import type { FacetCategory } from './searchServiceTypes';

function checkFilterEnableAndGetFilteredCategories(categories: readonly FacetCategory[]) {
  const filterCategories = categories
    .map((category) => toFilter(category.label, selectedOptions(category)))
    .filter(({ options }) => options.length > 0);
  return { filterCategories, filterCount: countSelected(categories) };
}

export const LearningContentLocalFilters = {
  checkFilterEnableAndGetFilteredCategories,

  /** What is ticked in the sheet, as the service takes it. */
  getFilteredContent(categories: readonly FacetCategory[]) {
    const { filterCategories, filterCount } = checkFilterEnableAndGetFilteredCategories(categories);
    return { learningContentFilters: filterCategories, filterCount };
  },

  getSortOptions: (): SortOption<string>[] => [
    { key: LEARNING_CONTENT_SORT_KEYS.RELEVANCE, display: texts().filter.relevance },
    { key: LEARNING_CONTENT_SORT_KEYS.RECENTLY_ADDED, display: texts().filter.recentlyAdded },
  ],
};
