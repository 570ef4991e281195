import { type DateInput } from '@/core/base/dates';
import { DateUtils } from '@/core/base/DateUtils';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';

const PATTERN = 'MMM DD, Y hh:mm A';

/** From when to when, in two lines, once that is settled. */
export const periodText = (start: DateInput, end: DateInput) =>
  start && end
    ? stringTemplateParser(texts().classroom.batchDate, {
        startDate: DateUtils.formatDate(start, PATTERN),
        endDate: DateUtils.formatDate(end, PATTERN),
      })
    : texts().module.datesToBeAnnounced;
