import { setDateLocale } from '@/core/base/dates';

import {
  type CalendarRecord,
  daysFrom,
  getTimeText,
  mergeEnrolledAndUpcomingModules,
  setModuleDurationBasedOnModuleType,
} from './calendarDays';

const [SELFPACED, LIVE, MOOC, CLASSROOM] = [1, 2, 3, 4];

/** By day: "10:00 AM -⏎11:00 AM". */
function place(record: object, isUpcoming = false) {
  const days = setModuleDurationBasedOnModuleType([{ moduleId: 1, ...record } as CalendarRecord], isUpcoming);
  return Object.fromEntries(Object.entries(days).map(([day, [entry]]) => [day, getTimeText(entry!)]));
}

const live = (scheduledDate: string, sessionDuration: number) => ({
  moduleType: LIVE,
  metaInformation: JSON.stringify({ scheduledDate, sessionDuration }),
});
const batch = (batchStartDate: string, batchEndDate: string) => ({
  moduleType: CLASSROOM,
  batchInfo: { batchStartDate, batchEndDate },
});

afterEach(() => setDateLocale('en-in'));

/** The UTC text of a local time in March, as the server sends it: without saying that it is UTC. */
const utc = (day: number, hour: number, minute = 0) =>
  new Date(2026, 2, day, hour, minute).toISOString().replace('.000Z', '');

test.each([
  ['due at night', { moduleType: SELFPACED, moduleDate: utc(6, 1, 30) }, { '2026-03-06': '01:30 AM' }],
  ['without a date', { moduleType: SELFPACED, moduleDate: null }, {}],
  [
    'a class over midnight',
    live('2026-03-05T23:30:00', 60),
    { '2026-03-05': '11:30 PM -\n12:30 AM', '2026-03-06': '11:30 PM -\n12:30 AM' },
  ],
  ['a class that nobody can read', { moduleType: LIVE, metaInformation: '{"scheduled' }, {}],
  [
    'a batch of three days',
    batch(utc(10, 10), utc(12, 16)),
    { '2026-03-10': '10:00 AM\nOnwards', '2026-03-11': 'Whole\nDay', '2026-03-12': 'Till\n04:00 PM' },
  ],
  ['a batch of one day', batch(utc(10, 10), utc(10, 16)), { '2026-03-10': '10:00 AM -\n04:00 PM' }],
  ['a batch that ends before it begins', batch(utc(12, 10), utc(10, 16)), {}],
  [
    'a classroom without a batch',
    { moduleType: CLASSROOM, moduleDate: utc(10, 10), batchInfo: null },
    { '2026-03-10': '10:00 AM' },
  ],
  ["a partner's course", { moduleType: MOOC, moduleDate: utc(10, 10) }, {}],
])('%s', (_, record, expected) => {
  expect(place(record)).toEqual(expected);
});

test('days keep their English keys in Arabic, so that today is found', () => {
  setDateLocale('ar');
  const days = setModuleDurationBasedOnModuleType(
    [{ moduleId: 1, moduleType: SELFPACED, moduleDate: utc(5, 10) }],
    false,
  );
  expect(daysFrom(days, '2026-03-05')).toEqual(['2026-03-05']);
});

test('a day goes from morning to night, and what has begun before it comes first', () => {
  const due = (moduleId: number, hour: number) => ({
    moduleId,
    moduleType: SELFPACED,
    moduleDate: utc(11, hour),
  });
  const course = { moduleId: 3, ...batch(utc(10, 16), utc(12, 16)) };
  const days = setModuleDurationBasedOnModuleType([due(1, 23), due(2, 9), course], false);
  expect(days['2026-03-11']?.map(({ record }) => record.moduleId)).toEqual([3, 2, 1]);
});

test("on a day the learner's own modules come first, and one in both answers stands twice", () => {
  const record = { moduleId: 1, moduleType: SELFPACED, moduleDate: utc(5, 10) };
  const [own, upcoming] = [false, true].map((isUpcoming) =>
    setModuleDurationBasedOnModuleType([record, null as unknown as CalendarRecord], isUpcoming),
  );
  const merged = mergeEnrolledAndUpcomingModules(own!, upcoming!);
  expect(merged['2026-03-05']?.map(({ isUpcomingModule }) => isUpcomingModule)).toEqual([false, true]);
});
