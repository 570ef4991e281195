import { OjtHelper } from './OjtHelper';
import { OjtStatus } from './ojtCodes';
import type { OjtListEntry } from './OjtListEntry';

const count = (...[take, conduct, oldTake, oldConduct]: number[]) => ({
  current: { take, conduct },
  history: { take: oldTake, conduct: oldConduct },
});

test('a side has its tab as long as it has anything open or finished, and conducting comes first', () => {
  const tabsOf = (...counts: number[]) => OjtHelper.getOJTTabItems(count(...counts)).map(({ type }) => type);
  expect(tabsOf(0, 0, 2, 0)).toEqual(['TAKE']);
  expect(tabsOf(1, 0, 0, 1)).toEqual(['CONDUCT', 'TAKE']);
  expect(tabsOf(0, 0, 0, 0)).toEqual([]);
  expect(OjtHelper.getOJTTabItems({})).toEqual([]);
});

test.each([
  ['NOT_STARTED', true, ['ojtTitle', 'reportingTo', 'assignedOn', 'dueDate']],
  ['CONCLUDED', false, ['ojtTitle', 'reportingTo', 'assignedOn', 'completedOn']],
  [
    'AWAIT_REATTEMPT',
    true,
    [
      'ojtTitle',
      'reportingTo',
      'assignedOn',
      'completedOn',
      'reattemptOn',
      'attemptCount',
      'score',
      'attemptResult',
    ],
  ],
  [
    'COMPLETED',
    true,
    [
      'ojtTitle',
      'reportingTo',
      'assignedOn',
      'completedOn',
      'attemptCount',
      'score',
      'attemptResult',
      'dueDate',
    ],
  ],
  ['CANCELLED', true, []],
])('%s, graded: %s, is described by %j', (status, isGrading, keys) => {
  const entry = { status, passSetting: { isGrading } } as unknown as OjtListEntry;
  expect(OjtHelper.ojtDetailsRowBasedOnStatus(entry).map(({ key }) => key)).toEqual(keys);
});

test('the choice of statuses has the open ones, and each finds itself by its index', () => {
  const options = OjtHelper.ojtStatusDropdownOptions();
  expect(options.map(({ value }) => value)).toEqual(
    Object.values(OjtStatus).filter((status) => status !== OjtStatus.COMPLETED),
  );
  expect(options.every(({ index, label }, place) => index === place && label !== '')).toBe(true);
});
