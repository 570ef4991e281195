/*
 * Checks the path from a list of items to filter categories and back to a filtered list, using the
 * real definitions and the default English terms. The helpers select options by their visible
 * label, build the categories from the items under test and apply them, so one expectation covers
 * both the offering and the matching. Date cases depend on a faked clock, and some switch the date
 * locale; both are put back after each test.
 */
import { moment, setDateLocale } from '@/core/base/dates';
import { applyDefaultTerms } from '@/language/defaultTerms';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { Module } from '@/models/module/Module';

import { ModuleFilterHelper } from './ModuleFilterHelper';
import type { FilterableItem } from './moduleFilterRules';

/**
 * Taking the functions off the object works because none of them uses `this`.
 */
const { getFilterOptionsFromModules, getFilteredModules } = ModuleFilterHelper;
const { LIVE, CLASSROOM, MOOC } = ModuleTypes;

/**
 * The labels for a single key, in the order offered; a key without a category gives an empty
 * array.
 */
const labelsOf = (items: FilterableItem[], key: string) =>
  getFilterOptionsFromModules(items, [key]).flatMap(({ options }) => options.map(({ label }) => label));

/**
 * Selects every option whose label is listed, whichever category it is in, and applies the result.
 * `applied` can be narrower than `keys`, to show what happens to a category that is built but not
 * applied.
 */
function filter<Item extends FilterableItem>(
  items: Item[],
  keys: string[],
  labels: unknown[],
  applied = keys,
) {
  const categories = getFilterOptionsFromModules(items, keys).map((category) => ({
    ...category,
    options: category.options.map((option) => ({ ...option, isSelected: labels.includes(option.label) })),
  }));
  return getFilteredModules(categories, items, applied);
}

/**
 * Offers a single item its own options and tries each one alone. The result is the list of labels
 * under which the item would be found.
 */
const optionsMatching = (item: FilterableItem, key: string) =>
  labelsOf([item], key).filter((label) => filter([item], [key], [label]).modules.length > 0);

/**
 * Builds an item with tags on both levels; a name counts as primary if it is in the first list.
 */
const tagged = (primary: string[], secondary: string[] = []) => ({
  discoverabilityData: {
    moduleTags: [...primary, ...secondary].map((tagName) => ({
      tagName,
      isPrimary: primary.includes(tagName),
    })),
  },
});

// The labels come from the language texts, so the terms have to be in place before any category is
// built.
beforeAll(() => applyDefaultTerms());
// Runs after failed tests too, so a faked clock or an Arabic locale can't leak into the next one.
afterEach(() => {
  jest.useRealTimers();
  setDateLocale('en-in');
});

describe('the categories', () => {
  // An empty list still gets the due date and status categories, whose options are fixed.
  // `programName` has no definition and never appears, while skills and tags need items that
  // supply them.
  test('follow the order of the keys; those with nothing to offer or no definition are left out', () => {
    const keys = ['moduleDueDate', 'skillName', 'primaryTags', 'programName', 'moduleStatus'];
    const titles = (items: FilterableItem[]) =>
      getFilterOptionsFromModules(items, keys).map((each) => each.fieldName);
    expect(titles([])).toEqual(['Module Due Date', 'Status']);
    expect(titles([{ skillName: 'Sales' }])).toEqual(['Module Due Date', 'Skill Name', 'Status']);
  });

  // Covers duplicates, which merge into one option, and items without a value, which get an empty
  // label for skills but "None" for primary tags and months. An empty tag name is not offered, and
  // two dates in April 2024 give one month.
  test.each<[string, FilterableItem[], string[]]>([
    ['skillName', [{ skillName: 'b' }, { skillName: 'C' }, { skillName: 'b' }, {}], ['', 'C', 'b']],
    ['primaryTags', [tagged([], ['S']), tagged(['Z']), tagged(['A', ''])], ['A', 'None', 'Z']],
    ['primaryTags', [tagged(['B', 'A']), tagged(['A'])], ['A', 'B']],
    ['secondaryTags', [tagged(['P'], ['S', 'T'])], ['S', 'T']],
    [
      'publishedOn',
      [
        { publishedOn: '2023-12-31' },
        {},
        { publishedOn: '2024-04-02T10:00:00Z' },
        { publishedOn: '2024-04-20' },
      ],
      ['Apr 2024', 'Dec 2023', 'None'],
    ],
  ])('%s offers what the list holds (%#)', (key, items, expected) => {
    expect(labelsOf(items, key)).toEqual(expected);
  });
});

describe('applying', () => {
  // Real `Module` objects, because the status is worked out from the module and not read from a
  // plain field.
  const modules = [
    { skillName: 'Sales', completionPercentage: 100 },
    { skillName: 'Safety', completionPercentage: 100 },
    { skillName: 'Safety', completionPercentage: 0 },
    { skillName: 'Leading', completionPercentage: 100 },
  ].map((json) => new Module(json));
  const keys = ['skillName', 'moduleStatus'];

  // The fourth module is completed but has another skill, and the third has the right skill but
  // isn't completed, so only the first two pass. The count adds up options, not categories: two
  // skills and one status make 3.
  test('options of one category widen the list, another category narrows it', () => {
    expect(filter(modules, keys, ['Sales', 'Safety', 'Completed'])).toEqual({
      modules: modules.slice(0, 2),
      filterCount: 3,
    });
  });

  // "Completed" is selected, but its category isn't among the applied keys, so it neither filters
  // nor counts. `toBe` demands the same array, not an equal copy.
  test('with nothing selected among the keys, the list itself comes back', () => {
    const result = filter(modules, keys, ['Completed'], ['skillName']);
    expect(result.modules).toBe(modules);
    expect(result.filterCount).toBe(0);
  });

  // The second item has A only as a secondary tag, so neither choice keeps it. With A and "None"
  // both selected, "None" wins and the item tagged A drops out.
  test('a tag matches on its own level only, and "None" keeps only items without any tag', () => {
    const items = [tagged(['A']), tagged([], ['A']), {}];
    expect(filter(items, ['primaryTags'], ['A']).modules).toEqual([items[0]]);
    expect(filter(items, ['primaryTags'], ['A', 'None']).modules).toEqual([items[2]]);
  });

  // The second item of each case must be dropped. An empty provider is offered as "Self-paced
  // Module", and a MOOC with a provider is listed by that provider's name under the module type.
  test.each<[string, FilterableItem[], string]>([
    [
      'moocCourseProviderName',
      [{ moocCourseProviderName: '' }, { moocCourseProviderName: 'Uni' }],
      'Self-paced Module',
    ],
    ['moduleType', [{ moduleType: MOOC, moocCourseProviderName: 'Uni' }, { moduleType: MOOC }], 'Uni'],
    ['source', [{ source: 'Daily' }, { source: 'Weekly' }], 'Daily'],
    ['type', [{ type: 'video' }, { type: 'article' }], 'video'],
    ['publishedOn', [{ publishedOn: '2024-04-30' }, { publishedOn: '2023-04-30' }], 'Apr 2024'],
    ['publishedOn', [{}, { publishedOn: '2023-04-30' }], 'None'],
    ['statusArtefact', [{ isCompleted: false }, { isCompleted: true }], 'In-Progress'],
  ])('%s keeps the first of %j under "%s"', (key, items, label) => {
    expect(filter(items, [key], [label]).modules).toEqual([items[0]]);
  });
});

// Each module must match exactly one status. Live sessions count as completed from 80 percent,
// where the plain module at 99 is still in progress. A lock shows on the plain module but not on
// the live or classroom ones here, and the classroom without a batch stays "Not Started" despite
// its 50 percent.
test.each<[FilterableItem, string]>([
  [{ completionPercentage: 0 }, 'Not Started'],
  [{ completionPercentage: 99 }, 'In-Progress'],
  [{ completionPercentage: 100 }, 'Completed'],
  [{ completionPercentage: 100, isAccessible: false }, 'Locked Modules'],
  [{ moduleType: LIVE, completionPercentage: 79, isAccessible: false }, 'In-Progress'],
  [{ moduleType: LIVE, completionPercentage: 80 }, 'Completed'],
  [{ moduleType: CLASSROOM, completionPercentage: 50, isAccessible: false }, 'Not Started'],
  [
    {
      moduleType: CLASSROOM,
      batchInfo: { batchId: 1, batchStatus: 3 },
      participationLog: '{"attendance":0}',
    },
    'Completed',
  ],
])('the status of %j is "%s"', (json, status) => {
  expect(optionsMatching(new Module(json), 'moduleStatus')).toEqual([status]);
});

describe('date windows count calendar days', () => {
  // Late in the evening, against dates early in the morning: whole 24 hours would count one day less.
  beforeEach(() => jest.useFakeTimers({ now: new Date(2025, 2, 28, 23, 30) }));
  // At 23:30 on 28 March, `inDays(1)` is 00:15 on the 29th: only 45 minutes away, yet it must
  // count as tomorrow. Days beyond the month's end roll over, so 28 + 8 becomes 5 April.
  const inDays = (days: number) => moment(new Date(2025, 2, 28 + days, 0, 15));

  // The rows sit on the edges of the windows. Day 0 is both overdue and due today, day 7 is the
  // last of the week, and day 30 belongs to both month windows.
  test.each([
    [-1, ['Overdue']],
    [0, ['Overdue', 'All Due Dates', 'Due Today', 'Due in 1 Week', 'Due in 1 Month']],
    [1, ['All Due Dates', 'Due Tomorrow', 'Due in 1 Week', 'Due in 1 Month']],
    [7, ['All Due Dates', 'Due in 1 Week', 'Due in 1 Month']],
    [8, ['All Due Dates', 'Due in 1 Month']],
    [30, ['All Due Dates', 'Due in 1 Month', 'Due after 1 Month']],
  ])('due in %i days', (days, expected) => {
    expect(optionsMatching(new Module({ moduleDueDate: inDays(days) }), 'moduleDueDate')).toEqual(expected);
  });

  // The days are negated because this field counts back from today. A date in the future, here one
  // day ahead, is in no window.
  test.each([
    [-1, []],
    [2, ['Enrolled 2 Days Back', 'Enrolled within 1 Week', 'Enrolled within 1 Month']],
    [30, ['Enrolled within 1 Month', 'Enrolled more than 1 Month Back']],
  ])('enrolled %i days ago', (days, expected) => {
    expect(optionsMatching(new Module({ publishDate: inDays(-days) }), 'publishDate')).toEqual(expected);
  });

  test('a module without the date is in no window', () => {
    expect(optionsMatching(new Module({}), 'moduleDueDate')).toEqual([]);
  });

  // The day count must not pass through localized text, since Arabic digits wouldn't parse as
  // numbers. Month labels, on the other hand, do follow the locale.
  test('Arabic digits change nothing', () => {
    setDateLocale('ar');
    expect(optionsMatching({ moduleDueDate: inDays(8) }, 'moduleDueDate')).toEqual([
      'All Due Dates',
      'Due in 1 Month',
    ]);
    expect(optionsMatching({ publishedOn: '2024-04-30' }, 'publishedOn')).toEqual(['أبريل ٢٠٢٤']);
  });
});
