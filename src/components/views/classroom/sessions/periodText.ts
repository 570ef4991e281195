import { type DateInput } from '@/core/base/dates';
import { DateUtils } from '@/core/base/DateUtils';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import { texts } from '@/language/texts';

const PATTERN = 'MMM DD, Y hh:mm A';

/** From when to when, in two lines. */
export const periodText = (start: DateInput, end: DateInput) =>
  CurrentLanguage.stringTemplateParser(texts().classroom.batchDate, {
    startDate: DateUtils.formatDate(start, PATTERN),
    endDate: DateUtils.formatDate(end, PATTERN),
  });
