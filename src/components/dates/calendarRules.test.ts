/*
 * Checks the calendar's rules without drawing anything: how a month is laid out in different
 * locales, what the bounds allow, and how successive taps build a range.
 */
import { moment, setDateLocale } from '@/core/base/dates';

import { extendRange, isAllowed, pageOf } from './calendarRules';

// The locale outlives a test, so it is put back.
afterEach(() => setDateLocale('en-in'));

// 1 March 2025 is a Saturday: the last column where weeks begin on Sunday, the first where they
// begin on Saturday.
test.each([
  ['en-in', '2024-02-10', 4, 29],
  ['en-in', '2025-03-31', 6, 31],
  ['ar', '2025-03-31', 0, 31],
] as const)('in %s the month of %s begins in column %i and has %i days', (locale, date, column, length) => {
  setDateLocale(locale);
  const days = pageOf(moment(date), 'day').rows.flat();
  expect(days.findIndex(Boolean)).toBe(column);
  expect(days.flatMap((day) => day?.date() ?? [])).toEqual(Array.from({ length }, (_, index) => index + 1));
});

test.each([
  ['day', '2025-03-09', false],
  ['day', '2025-03-10', true],
  ['day', '2025-06-16', false],
  ['month', '2025-02-01', false],
  ['month', '2025-03-01', true],
  ['year', '2025-01-01', true],
  ['year', '2026-01-01', false],
] as const)(
  'between 10 March at noon and 15 June 2025, the %s of %s is allowed: %s',
  (unit, date, expected) => {
    // The cell for 10 March stands for midnight, before this noon, yet is allowed because whole
    // days are compared.
    const bounds = { minDate: new Date(2025, 2, 10, 12), maxDate: new Date(2025, 5, 15) };
    expect(isAllowed(moment(date), unit, bounds)).toBe(expected);
  },
);

test.each([
  [[5], [5, undefined]],
  [
    [5, 9],
    [5, 9],
  ],
  [
    [9, 5],
    [5, 9],
  ],
  [
    [5, 9, 7],
    [7, undefined],
  ],
])('taps on the days %j mark %j', (taps, expected) => {
  const { from, to } = taps.map((day) => new Date(2025, 0, day)).reduce(extendRange, {});
  expect([from?.getDate(), to?.getDate()]).toEqual(expected);
});
