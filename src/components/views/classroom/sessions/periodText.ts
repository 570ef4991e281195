import { type DateInput } from '@/core/base/dates';
import { DateUtils } from '@/core/base/DateUtils';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';

const PATTERN = 'MMM DD, Y hh:mm A';

/** From when to when, in two lines. */
export const periodText = (start: DateInput, end: DateInput) =>
  stringTemplateParser(texts().classroom.batchDate, {
    startDate: DateUtils.formatDate(start, PATTERN),
    endDate: DateUtils.formatDate(end, PATTERN),
  });
