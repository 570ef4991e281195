import { buildTimePeriodOptions, periodLabel } from './timePeriods';

afterEach(() => jest.useRealTimers());

const read = () =>
  buildTimePeriodOptions(false).map(({ label, value }) =>
    value ? `${label} ${value.fromYear}/${value.fromMonth}-${value.toYear}/${value.toMonth}` : label,
  );

test('the periods are those of the day on which they are built', () => {
  jest.useFakeTimers({ now: new Date(2026, 11, 17) });
  expect(read()).toEqual([
    'Lifetime 0/0-0/0',
    'This month (01 Dec - Today) 2026/12-2026/12',
    'This quarter (01 Oct - Today) 2026/10-2026/12',
    'This half-year (01 Jul - Today) 2026/7-2026/12',
    'This year (01 Jan - Today) 2026/1-2026/12',
    'Previous month (Nov 26) 2026/11-2026/11',
    'Previous quarter (Jul 26 - Sep 26) 2026/7-2026/9',
    'Previous half-year (Jan 26 - Jun 26) 2026/1-2026/6',
    'Previous year (Jan 25 - Dec 25) 2025/1-2025/12',
    'Custom range',
  ]);

  jest.setSystemTime(new Date(2027, 1, 10));
  expect(read().slice(5, 8)).toEqual([
    'Previous month (Jan 27) 2027/1-2027/1',
    'Previous quarter (Oct 26 - Dec 26) 2026/10-2026/12',
    'Previous half-year (Jul 26 - Dec 26) 2026/7-2026/12',
  ]);
});

test('a custom range says which months it spans', () => {
  const range = buildTimePeriodOptions(true).at(-1)!;
  expect(periodLabel(range)).toBe('Custom range');
  const value = { fromYear: 2026, fromMonth: 1, toYear: 2026, toMonth: 3 };
  expect(periodLabel({ ...range, value })).toBe('Custom range (Jan 2026 - Mar 2026)');
});
