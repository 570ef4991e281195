import { SearchFacetFields, SearchViewUtils } from './searchFacets';

test.each([
  ['field  sales basics', 2, 'FS'],
  ['field  sales\tbasics', undefined, 'FSB'],
  ['🚀 launch', 2, '🚀L'],
  ['', 2, ''],
])('the initials of %p, at most %p, are %p', (text, max, initials) => {
  expect(SearchViewUtils.initials(text, max)).toBe(initials);
});

test("a chosen filter carries the field's name twice and the choice as its option", () => {
  expect(SearchViewUtils.createFilterParameter(SearchFacetFields.SKILL_ID, 'cs-17')).toEqual([
    { fieldName: 'skill_ids', value: 'skill_ids', options: [{ value: 'cs-17', isSelected: true }] },
  ]);
});
