import { type FilterCategory, type FilterOption, leaderboardFilterValues } from './FilterCategory';
import { changeOption, countSelected, hasUnfinishedRange, toWorkingCopy } from './filterSelection';
import { orderAfterChoosing, type SortOption } from './SortOption';

const category = (options: FilterOption[], flags?: Partial<FilterCategory>) => ({
  fieldName: 'Fruit',
  options,
  ...flags,
});

describe('the order of options', () => {
  const given = [null, 'Banana', ' cherry', 'APPLE', 'apple'];
  const sorted = ['APPLE', 'apple', 'Banana', ' cherry', null];

  test.each([
    ['by label, whatever the case, equal ones as they came, nameless ones last', {}, [], sorted],
    ['as given when the category says so', { canSkipSort: true }, [], given],
    ['as given when the sheet names the category', { label: 'dates' }, ['dates'], given],
    ['by label when the sheet names another one', { label: 'fruit' }, ['dates'], sorted],
  ])('%s', (_, flags, unsorted, expected) => {
    const original = category(
      given.map((label) => ({ label })),
      flags,
    );
    const [copy] = toWorkingCopy([original], unsorted);
    expect(copy?.options.map(({ label }) => label)).toEqual(expected);
    expect(original.options.map(({ label }) => label)).toEqual(given);
  });
});

test.each([
  ['several allowed: a tick adds one', {}, true, 'x--', 1, 'xx-'],
  ['several allowed: a tick is taken back', {}, true, 'xx-', 0, '-x-'],
  ['single choice: the first choice', { isGroupLevelMultiSelectionDisabled: true }, true, '---', 2, '--x'],
  ['single choice: the choice moves', { isGroupLevelMultiSelectionDisabled: true }, true, 'x--', 1, '-x-'],
  [
    'single choice: the choice is taken back',
    { isGroupLevelMultiSelectionDisabled: true },
    true,
    'x--',
    0,
    '---',
  ],
  ['a sheet of single choices', {}, false, 'xx-', 2, '--x'],
])('%s', (_, flags, multiSelect, before, option, after) => {
  const other = category([{ isSelected: true }]);
  const given = [
    other,
    category(
      [...before].map((mark) => ({ isSelected: mark === 'x' })),
      flags,
    ),
  ];
  const marks = (categories: FilterCategory[]) =>
    categories.map(({ options }) => options.map(({ isSelected }) => (isSelected ? 'x' : '-')).join(''));

  const changed = changeOption(
    given,
    { category: 1, option },
    { isSelected: before[option] !== 'x' },
    multiSelect,
  );

  expect(marks(changed)).toEqual(['x', after]);
  expect(marks(given)).toEqual(['x', before]);
  expect(countSelected(changed)).toBe(after.split('x').length);
});

test.each([
  [true, undefined, true],
  [true, { fromMonth: 3, fromYear: 2024 }, true],
  [true, { fromMonth: 3, fromYear: 2024, toMonth: 5, toYear: 2024 }, false],
  [false, {}, false],
])('a custom range (selected: %s) of %j is unfinished: %s', (isSelected, value, expected) => {
  const lifetime = { isSelected: true, value: { fromYear: 0, toYear: 0 } };
  const custom = { type: leaderboardFilterValues.LEADERBOARD_CUSTOM_RANGE, isSelected, value };
  expect(hasUnfinishedRange([category([lifetime, custom])])).toBe(expected);
});

test.each([
  ['dueDate', 'asc', 'asc', 'desc'],
  ['dueDate', 'asc', 'desc', 'asc'],
  ['dueDate', 'desc', undefined, 'asc'],
  ['name', 'asc', 'desc', 'desc'],
  ['name', 'desc', undefined, 'desc'],
  ['name', undefined, 'desc', undefined],
] as const)(
  'sorted by dueDate, choosing %s (its own order %s) under %s gives %s',
  (key, order, orderBy, expected) => {
    const option: SortOption = { key, order, display: key };
    expect(orderAfterChoosing(option, 'dueDate', orderBy)).toBe(expected);
  },
);
