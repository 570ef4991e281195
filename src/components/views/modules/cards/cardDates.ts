import { type DateInput, moment } from '@/core/base/dates';

/** Empty without a date. */
export const dayText = (date?: DateInput) => (date ? moment(date).format('Do MMM, YY') : '');

/** Empty without a date. Only Arabic has dates of its own, and an English "at" would split them. */
export function dayAndTimeText(date?: DateInput) {
  if (!date) return '';
  const value = moment(date);
  return value.format(`Do MMM, YY [${value.locale() === 'ar' ? 'في' : 'at'}] hh:mm A`);
}
