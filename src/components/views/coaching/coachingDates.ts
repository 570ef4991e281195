import type { DateInput } from '@/core/base/dates';
import { DateUtils } from '@/core/base/DateUtils';

/** The day of a coaching, by the learner's own clock. */
export const coachingDay = (date: DateInput) =>
  date ? DateUtils.convertUTCToCurrentTimeZone(date).format('Do MMM YYYY') : '';

export function coachingTime(date: DateInput) {
  if (!date) return '';
  const local = DateUtils.convertUTCToCurrentTimeZone(date);
  // Arabic has dates of its own, which an English "at" would split.
  return local.format(`Do MMM YYYY [${local.locale() === 'ar' ? 'في' : 'at'}] h:mma`);
}
