import { applyDefaultTerms } from '@/language/defaultTerms';

import { getFilterCategories, selectionOf } from './todoFilters';

const OFFERED = (
  [
    ['dueDate', -1, 'Past Due Date'],
    ['dueDate', 99, 'Some day'],
    ['status', 0, 'a'],
    ['moduleType', 1, 'Self-paced'],
    ['status', 1, 'b'],
    ['skills', 11, 'Selling'],
    ['region', 'n', 'North'],
  ] as const
).map(([filterSection, filterValueId, filterName]) => ({ filterSection, filterValueId, filterName }));

beforeAll(applyDefaultTerms);

test('sections stand in a fixed order, unknown ones first, and the type is left to the tabs', () => {
  expect(
    getFilterCategories(OFFERED).map(({ fieldName, canSkipSort, options }) => [
      fieldName,
      canSkipSort,
      options.map(({ label }) => label),
    ]),
  ).toEqual([
    ['', false, ['North']],
    ['Skill', false, ['Selling']],
    ['Status', false, ['Not Started', 'In-Progress']],
    ['Due Within', true, ['Past Due Date', undefined]],
  ]);
});

test('a selection keeps the value 0 and leaves out untouched sections', () => {
  const categories = getFilterCategories(OFFERED);
  for (const option of categories.slice(1, 3).flatMap(({ options }) => options)) option.isSelected = true;

  const { selectedFilterSections, selectedFiltersCount } = selectionOf(categories);
  expect(Object.entries(selectedFilterSections).join(' ')).toBe('skills,11 status,0,1');
  expect(selectedFiltersCount).toBe(3);
});
