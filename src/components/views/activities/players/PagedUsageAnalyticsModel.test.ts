import { PagedUsageAnalyticsModel } from './PagedUsageAnalyticsModel';

const ofThree = (previousUsageAnalytics?: unknown[]) =>
  new PagedUsageAnalyticsModel({ activityItemsCount: 3, previousUsageAnalytics });

test.each<[string, unknown[], number, number]>([
  ['no visit', [], 0, 0],
  [
    'the furthest item of the latest visit',
    [
      [9, 0, 9],
      [9, 0, 0],
      [0, 0, 0],
    ],
    0,
    66,
  ],
  ['left in the middle', [[500, 20, 0]], 1, 66],
  [
    'all seen over two visits',
    [
      [5, 5, 0],
      [5, 0, 5],
    ],
    0,
    100,
  ],
  ['a document that has since lost or gained pages', [[1], [0, 1, 0, 8, 8]], 1, 66],
  ['what is no list of times', [{ a: 1 }, 'text', [null, 'x', -4]], 0, 0],
])('earlier visits decide where to reopen and the progress: %s', (_, visits, index, percentage) => {
  const model = ofThree(visits);
  expect(model.getCurrentUsageIndex()).toBe(index);
  expect(model.getUsageCompletionPercentage(true)).toBe(percentage);
  expect(model.isUsageAlreadyComplete()).toBe(percentage === 100);
});

test('an item seen for no time at all is still seen at the next visit; other numbers are ignored', () => {
  const model = ofThree();
  model.updateCurrentUsageAnalytics(1, 400);
  model.updateCurrentUsageAnalytics(1, -9000);
  model.updateCurrentUsageAnalytics(2, 0);
  model.updateCurrentUsageAnalytics(4, 700);
  expect(model.getCurrentUsageAnalytics()).toEqual([400, 1, 0]);

  const next = ofThree([model.getCurrentUsageAnalytics()]);
  next.updateCurrentUsageAnalytics(3, 0);
  expect([next.isUsageAlreadyComplete(), next.isUsageComplete()]).toEqual([false, true]);
});

test('one unseen page in three hundred is not 100 %, and an activity without items is never complete', () => {
  const previousUsageAnalytics = [Array(299).fill(1)];
  expect(
    new PagedUsageAnalyticsModel({ activityItemsCount: 300, previousUsageAnalytics }).isUsageComplete(),
  ).toBe(false);
  expect(new PagedUsageAnalyticsModel({ activityItemsCount: 0 }).isUsageComplete()).toBe(false);
});
