import { moment } from '@/core/base/dates';

/** Shown by month, and counted by day and time. */
export interface MonthRange {
  from: Date;
  to: Date;
  /** How often it was confirmed. Part of a list's `query`, so that the same day chosen again loads anew. */
  confirmations: number;
}

/** The month that ends now. */
export const lastMonth = (): MonthRange => ({
  from: moment().subtract(1, 'month').toDate(),
  to: new Date(),
  confirmations: 0,
});

/** The chosen day at the bound's time: the calendar gives midnight, which would cut off the range's last day. */
export function withTimeOf(bound: Date, day: Date) {
  const date = new Date(day);
  date.setHours(bound.getHours(), bound.getMinutes(), bound.getSeconds(), bound.getMilliseconds());
  return date;
}
