import { type DateValue, moment } from '@/core/base/dates';

export type CalendarUnit = 'day' | 'month' | 'year';

export interface DateBounds {
  minDate?: Date;
  maxDate?: Date;
}

export interface DateRange {
  from: Date;
  to: Date;
}

/** What is marked in a calendar: one date, or with `to` a range. */
export type Selection = Partial<DateRange>;

/** One screenful of days, months or years. */
export interface CalendarPage {
  first: DateValue;
  last: DateValue;
  /** A gap stands for a day of the month before or after. */
  rows: (DateValue | undefined)[][];
}

const YEARS_ON_A_PAGE = 12;

export function pageOf(date: DateValue, unit: CalendarUnit): CalendarPage {
  const first = date.clone().startOf(unit === 'day' ? 'month' : 'year');
  if (unit === 'year') first.subtract(first.year() % YEARS_ON_A_PAGE, 'years');
  // Always six weeks, so that the buttons below don't move from month to month.
  const { size, columns, rows, gaps } =
    unit === 'day'
      ? { size: first.daysInMonth(), columns: 7, rows: 6, gaps: first.weekday() }
      : { size: 12, columns: 3, rows: 4, gaps: 0 };
  const cells = Array.from({ length: size }, (_, index) => first.clone().add(index, unit));

  return {
    first,
    last: first.clone().add(size - 1, unit),
    rows: Array.from({ length: rows }, (_, row) =>
      Array.from({ length: columns }, (_, column) => cells[row * columns + column - gaps]),
    ),
  };
}

/** One week, for a calendar that is folded up. */
export function weekOf(date: DateValue): CalendarPage {
  const days = Array.from({ length: 7 }, (_, weekday) => date.clone().weekday(weekday));
  return { first: days[0]!, last: days[6]!, rows: [days] };
}

/** A day, month or year can be chosen when any part of it lies within the bounds. */
export const isAllowed = (date: DateValue, unit: CalendarUnit, { minDate, maxDate }: DateBounds) =>
  !(minDate && date.isBefore(minDate, unit)) && !(maxDate && date.isAfter(maxDate, unit));

export function keepWithin(date: Date, { minDate, maxDate }: DateBounds): Date {
  if (minDate && date < minDate) return minDate;
  return maxDate && date > maxDate ? maxDate : date;
}

/** The first tap begins a range, the second ends it, in either order; a third begins anew. */
export function extendRange({ from, to }: Selection, day: Date): Selection {
  if (!from || to) return { from: day };
  return day < from ? { from: day, to: from } : { from, to: day };
}

export const startOf = (date: Date, unit: CalendarUnit, bounds: DateBounds) =>
  keepWithin(moment(date).startOf(unit).toDate(), bounds);

export const endOfDay = (date: Date, bounds: DateBounds) =>
  keepWithin(moment(date).endOf('day').toDate(), bounds);
