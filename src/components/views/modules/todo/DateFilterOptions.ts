import { texts } from '@/language/texts';

/** Each range's number, the English name by which the server offers it, and its text in the pack. */
const RANGES = {
  YESTERDAY: [1, 'Yesterday', 'yesterdayText'],
  TODAY: [2, 'Today', 'todayText'],
  TOMORROW: [3, 'Tomorrow', 'tomorrowText'],
  LAST_7_DAYS: [4, 'Last 7 days', 'last7DaysText'],
  LAST_30_DAYS: [5, 'Last 30 days', 'last30DaysText'],
  LAST_90_DAYS: [6, 'Last 90 days', 'last90DaysText'],
  LAST_180_DAYS: [7, 'Last 180 days', 'last180DaysText'],
  LAST_365_DAYS: [8, 'Last 365 days', 'last365DaysText'],
  GREATER_THAN_365_DAYS_AGO: [9, '> 365 days ago', 'greaterThan365DaysAgoText'],
  NEXT_7_DAYS: [10, 'Next 7 days', 'next7DaysText'],
  NEXT_30_DAYS: [11, 'Next 30 days', 'next30DaysText'],
  NEXT_90_DAYS: [12, 'Next 90 days', 'next90DaysText'],
  NEXT_180_DAYS: [13, 'Next 180 days', 'next180DaysText'],
  NEXT_365_DAYS: [14, 'Next 365 days', 'next365DaysText'],
  GREATER_THAN_365_DAYS: [15, '> 365 days', 'greaterThan365DaysText'],
  PAST_DUE_DATE: [-1, 'Past Due Date', 'pastDueDateText'],
} as const;

type Range = keyof typeof RANGES;
type RangeTable = Record<Range, number | string>;

const NAMES = Object.keys(RANGES) as Range[];
const column = (index: 0 | 1) =>
  Object.fromEntries(NAMES.map((name) => [name, RANGES[name][index]])) as RangeTable;

export const DateFilterOptions = {
  dateType: column(0),
  dateKey: column(1),

  getDateFilterOptionLabel(value: number | string, table: RangeTable) {
    const range = NAMES.find((name) => table[name] === value);
    return range && texts().filter[RANGES[range][2]];
  },
};
