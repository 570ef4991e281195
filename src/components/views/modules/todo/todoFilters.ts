import type { FilterCategory, FilterOption } from '@/components/filters/FilterCategory';
import { selectedOptions } from '@/components/filters/filterSelection';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';

import { DateFilterOptions } from './DateFilterOptions';

/** Each value is a section of the server's answer, and the query parameter that carries its selection. */
const TODO_FILTER_SECTION_KEYS = {
  MODULE_PROVIDER: 'moduleProvider',
  PROGRAMS: 'programs',
  SKILLS: 'skills',
  STATUS: 'status',
  ENROLLED_DATE: 'enrolledDate',
  DUE_DATE: 'dueDate',
  MODULE_TYPE: 'moduleType',
} as const;

export interface TodoApplicableFilter {
  filterSection: string;
  filterValueId: number | string;
  filterName: string;
}

export interface TodoFilterCategory extends FilterCategory<FilterOption<number | string>> {
  key: string;
  title: string;
}

/** The selected values of each section that has any, joined by commas. */
export type SelectedFilterSections = Record<string, string>;

const { MODULE_PROVIDER, PROGRAMS, SKILLS, STATUS, ENROLLED_DATE, DUE_DATE, MODULE_TYPE } =
  TODO_FILTER_SECTION_KEYS;
const IN_PROGRESS = 1;

/** The titles, in the order of the filter sheet. */
const getFilterSections = () =>
  new Map<string, string>([
    [MODULE_PROVIDER, texts().filter.moduleProvider],
    [PROGRAMS, texts().common.conditionalProgram],
    [SKILLS, texts().terms.skillFull],
    [STATUS, texts().filter.status],
    [ENROLLED_DATE, texts().filter.enrolledWithin],
    [DUE_DATE, texts().filter.dueWithin],
  ]);

const getFilterSectionKeysSortOrder = () => [...getFilterSections().keys()];
const getFilterTitle = (sectionKey: string) => getFilterSections().get(sectionKey) ?? '';
const isDateSection = (sectionKey: string) => sectionKey === ENROLLED_DATE || sectionKey === DUE_DATE;

/** Sections that the app doesn't know come first. */
function sortFilterSections(sectionKeys: string[]) {
  const order = getFilterSectionKeysSortOrder();
  return [...sectionKeys].sort((one, other) => order.indexOf(one) - order.indexOf(other));
}

const getFilterLabelBasedOnStatus = (filterValueId: number | string) =>
  Number(filterValueId) === IN_PROGRESS ? texts().filter.inProgressText : texts().filter.notStarted;

function getFilterLabel({ filterSection, filterValueId, filterName }: TodoApplicableFilter) {
  if (filterSection === STATUS) return getFilterLabelBasedOnStatus(filterValueId);
  if (!isDateSection(filterSection)) return filterName;
  return DateFilterOptions.getDateFilterOptionLabel(filterName, DateFilterOptions.dateKey);
}

const getFilterCategoryOptions = (filtersApplicable: TodoApplicableFilter[], sectionKey: string) =>
  filtersApplicable
    .filter(({ filterSection }) => filterSection === sectionKey)
    .map((filter) => ({ value: filter.filterValueId, label: getFilterLabel(filter), isSelected: false }));

export function getFilterCategories(filtersApplicable: TodoApplicableFilter[]): TodoFilterCategory[] {
  const sections = new Set(filtersApplicable.map(({ filterSection }) => filterSection));
  // The tabs separate the types already.
  sections.delete(MODULE_TYPE);

  return sortFilterSections([...sections]).map((key, position) => {
    const title = getFilterTitle(key);
    return {
      key,
      value: position,
      title,
      fieldName: title,
      filterGroupTitle: stringTemplateParser(texts().filter.selectOption, { option: title }),
      canSkipSort: isDateSection(key),
      options: getFilterCategoryOptions(filtersApplicable, key),
    };
  });
}

/** What the learner has ticked in the categories that the sheet hands back. */
export function selectionOf(filterCategories: TodoFilterCategory[]) {
  const selectedFilterSections: SelectedFilterSections = {};
  let selectedFiltersCount = 0;
  for (const category of filterCategories) {
    const values = selectedOptions(category).map(({ value }) => value);
    if (values.length > 0) selectedFilterSections[category.key] = values.join(',');
    selectedFiltersCount += values.length;
  }
  return { selectedFilterSections, selectedFiltersCount, filterCategories };
}
