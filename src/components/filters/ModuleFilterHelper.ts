/*
 * Turns a list of modules or content items into filter categories, and applies the edited
 * categories to such a list. Both directions look up the same definition by key: its rule first
 * supplies the options and later builds the test for the chosen values. Selection travels only in
 * the `isSelected` flags of the options, so nothing is remembered here between calls. It also
 * supplies the fixed filter and sort choices for batches.
 */
import { DateUtils } from '@/core/base/DateUtils';
import { texts } from '@/language/texts';
import { Batch } from '@/models/batch/Batch';
import { SORT_ORDER_TYPES } from '@/models/codes/sortKeys';

import type { FilterCategory, FilterOption } from './FilterCategory';
import { selectedOptions } from './filterSelection';
import { moduleFilterDefinitions } from './moduleFilterDefinitions';
import { ModuleFilterKeys } from './ModuleFilterKeys';
import { toOption } from './ModuleFilterOptions';
import type { FilterableItem } from './moduleFilterRules';
import type { SortOption } from './SortOption';

/** A category for each key, in the order of the keys, unless the list gives it nothing to offer. */
function getFilterOptionsFromModules(
  modules: readonly FilterableItem[],
  filterKeys: readonly string[],
  conditionalSkillTitle = false,
): FilterCategory[] {
  // `flatMap` lets a key yield nothing: an unknown key or an empty set of options returns an empty
  // array, which vanishes from the result.
  return filterKeys.flatMap((key) => {
    const definition = moduleFilterDefinitions[key];
    const options = definition?.rule.optionsFor(modules);
    if (!definition || !options?.length) return [];

    const { value, filterTitle, optionsTitle, canSkipSort = false } = definition;
    // Only the skill category has a second title; the flag leaves all other keys alone.
    const title =
      conditionalSkillTitle && key === ModuleFilterKeys.SKILL_NAME ? 'conditionalSkillName' : filterTitle;
    // Read at call time, so the titles follow the language in use when the categories are built.
    const { filter } = texts();
    return {
      key,
      value,
      fieldName: filter[title],
      filterGroupTitle: filter[optionsTitle],
      options,
      canSkipSort,
    };
  });
}

/** The items that match one of the selected options of every category in use. */
function getFilteredModules<Item extends FilterableItem>(
  filterCategories: readonly FilterCategory[],
  modules: Item[],
  filterKeys: readonly string[],
) {
  // Keeps the categories that have a rule, an applied key and at least one selected option. The
  // test for each is built once here and not again for every item.
  const inUse = filterCategories.flatMap((category) => {
    const { key = '' } = category;
    const rule = filterKeys.includes(key) && moduleFilterDefinitions[key]?.rule;
    // Only the values reach the rule, so options of one category have to differ in value and not
    // just in label.
    const chosen = selectedOptions(category).map(({ value }) => value);
    return rule && chosen.length > 0 ? { count: chosen.length, passes: rule.testFor(chosen) } : [];
  });

  // An item passes if every category in use accepts it. With none in use the original array is
  // returned, not a copy, so a caller must copy it before sorting in place. Two skills and one
  // status selected give a count of 3.
  return {
    modules: inUse.length > 0 ? modules.filter((item) => inUse.every(({ passes }) => passes(item))) : modules,
    filterCount: inUse.reduce((total, { count }) => total + count, 0),
  };
}

/** With nothing selected, a classroom's list shows all its batches. */
const getBatchFilterOptions = (): FilterCategory<FilterOption<number>>[] => [
  {
    key: 'all',
    value: 0,
    fieldName: texts().terms.batches,
    fieldType: 'List',
    filterGroupTitle: '',
    canSkipSort: false,
    isGroupLevelMultiSelectionDisabled: true,
    options: [
      toOption(texts().common.enrolledText, Batch.FilterEnrolledStatus.ENROLLED),
      toOption(texts().module.openToEnroll, Batch.FilterEnrolledStatus.OPEN_TO_ENROL),
    ],
  },
];

/**
 * `display` is translated, whereas `sortBy` stays the same in every language.
 */
const getBatchSortOptions = (): (Required<SortOption<number>> & { sortBy: string })[] => [
  { key: 1, display: texts().filter.latestFirst, order: SORT_ORDER_TYPES.DESCENDING, sortBy: 'Latest first' },
  { key: 2, display: texts().filter.oldestFirst, order: SORT_ORDER_TYPES.ASCENDING, sortBy: 'Oldest first' },
];

/** Filters a list that is wholly on the device: builds the sheet's categories from it, then applies them. */
export const ModuleFilterHelper = {
  getFilterOptionsFromModules,
  getFilteredModules,
  getBatchFilterOptions,
  getBatchSortOptions,
  formatDate: DateUtils.formatDate,
};
