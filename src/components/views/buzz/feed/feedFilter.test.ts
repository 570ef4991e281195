import { BuzzPost } from '@/models/buzz/BuzzPost';

import { type BuzzFilterCategory, BuzzFilterOptions } from './BuzzFilterOptions';
import { filterByTag, filterFromSheet, NO_FILTER, tickTag } from './feedFilter';

const categories = BuzzFilterOptions.getFilterCategories({
  skills: [
    { skillId: 11, skillName: 'Installation' },
    { skillId: 12, skillName: 'Water' },
  ],
  teams: [{ teamId: 7, teamName: 'West' }],
  dateFilters: [{ filterValueId: 5 }, { filterValueId: 4 }],
  relevanceFilters: [{ filterValueId: 1 }],
});

/** By category: the values that are ticked. */
const ticked = (...values: number[][]): BuzzFilterCategory[] =>
  categories.map((category, index) => ({
    ...category,
    options: category.options.map((option) => ({
      ...option,
      isSelected: values[index]?.includes(option.value!),
    })),
  }));

test.each([
  ['skills go before teams', ticked([11, 12], [7]), [11, 12], 3, 'Installation,Water', 2],
  ['a team alone', ticked([], [7]), [7], 4, 'West', 1],
  ['neither: the feed’s own posts', ticked([], [], [4]), [], undefined, '', 1],
])('%s', (_, chosen, contextIds, shareType, name, count) => {
  expect(filterFromSheet(chosen)).toMatchObject({ contextIds, shareType, name, count });
});

test('of two dates the larger number counts', () => {
  expect(filterFromSheet(ticked([], [], [4, 5], [1]))).toMatchObject({
    dateFilterType: 5,
    relevanceFilters: [1],
    count: 3,
  });
});

test('a tag filters by its skill, whether or not the sheet has it, and leaves the count', () => {
  const post = new BuzzPost({ buzzPostShareType: 3, buzzPostContextId: 12, contextName: 'Water' });
  const expected = { contextIds: [12], shareType: 3, name: 'Water', count: 0, isFromTag: true };
  expect(filterByTag(NO_FILTER, post)).toMatchObject(expected);
  expect(filterFromSheet(tickTag(categories, post)).contextIds).toEqual([12]);
  expect(tickTag([], post)).toEqual([]);
});

test.each([
  [5, 'desc', 5],
  [5, 'asc', 4],
  [1, undefined, 1],
] as const)('the sort %i %s is sent as %i', (key, order, sent) => {
  expect(BuzzFilterOptions.getSelectedSortOption(key, order)).toBe(sent);
});
