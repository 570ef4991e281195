import { type DateInput, moment } from '@/core/base/dates';
import { DateUtils } from '@/core/base/DateUtils';

/** A dash where the server sent no date. */
export const shownDate = (date: DateInput, pattern = 'MMM DD, YYYY') =>
  date && moment(date).isValid() ? DateUtils.formatDate(date, pattern) : '-';
