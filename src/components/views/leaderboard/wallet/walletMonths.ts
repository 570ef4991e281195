import { type DateValue, moment } from '@/core/base/dates';

/**
 * The first day of each month from the first transaction's to the present one. Without a readable date there is
 * none; an answer that leaves the date out has just begun.
 */
export function monthsSince(firstTransactionDate: string | null | undefined): DateValue[] {
  const months: DateValue[] = [];
  const present = moment();
  const first = firstTransactionDate === undefined ? present : moment(firstTransactionDate || Number.NaN);
  for (const month = first.clone().startOf('month'); month.isSameOrBefore(present); month.add(1, 'month'))
    months.push(month.clone());
  return months;
}
