import type { FilterCategory } from '@/components/filters/FilterCategory';

import { applyUdfMappingToReportees, filterCategoriesOf, reporteesToShow } from './reporteeRules';

const fields = [
  {
    fieldId: 3,
    fieldName: 'Region',
    allowedValues: [
      { listItemId: 1, listItemValue: 'North' },
      { listItemId: 2, listItemValue: 'West' },
    ],
  },
  { fieldId: 7, fieldName: 'Employee band', allowedValues: [{ listItemId: 12, listItemValue: 'Field' }] },
];
const person = (userId: number, userFullName: string, region: string, band: string) => ({
  userId,
  userFullName,
  region,
  'employee band': band,
});
const people = [
  person(1, 'Asha Rao', 'West', 'Field'),
  person(2, 'Wei Chen', 'South', 'Field'),
  person(3, 'Lucie Marchand', 'North', 'Office'),
];

test.each([
  [[], [1, 2, 3]],
  [
    [
      [3, 1],
      [3, 2],
    ],
    [1, 3],
  ],
  [
    [
      [3, 1],
      [3, 2],
      [7, 12],
    ],
    [1],
  ],
  [[[99, 1]], [1, 2, 3]],
  [[[3, 99]], []],
])('an audience of %j lets %j in', (audience, allowed) => {
  const udfValues = audience.map(([fieldId, listItemId]) => ({ fieldId, listItemId }));
  const checked = applyUdfMappingToReportees(fields, people, { discoverabilityData: { udfValues } });
  expect(checked.filter(({ canEnroll }) => canEnroll).map(({ userId }) => userId)).toEqual(allowed);
});

test('choices of one field widen the list, those of another narrow it, and so does a search', () => {
  const offered = filterCategoriesOf(people, [
    { key: 'userFullName', name: 'Name' },
    { key: 'region', name: 'Region' },
    { key: 'employee band', name: 'Band' },
    { key: 'unknown', name: 'Unknown' },
  ]);
  expect(offered.map(({ fieldName }) => fieldName)).toEqual(['Region', 'Band']);

  const everybody = applyUdfMappingToReportees([], people, {});
  const shown = (words: string, ...chosen: string[]) => {
    const categories = offered.map((category): FilterCategory => ({
      ...category,
      options: category.options.map((option) => ({ ...option, isSelected: chosen.includes(option.label!) })),
    }));
    return reporteesToShow(everybody, words, categories).map(({ userId }) => userId);
  };
  expect([shown(''), shown('', 'North', 'West'), shown('', 'North', 'West', 'Field')]).toEqual([
    [1, 2, 3],
    [1, 3],
    [1],
  ]);
  expect([shown('RAO'), shown('rao', 'North')]).toEqual([[1], []]);
});
