import type { BatchToComplete } from '@/components/views/classroom/attendance/BatchApi';
import { shownDate } from '@/components/views/evaluations/shownDate';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import { texts } from '@/language/texts';

const PATTERN = 'MMM DD, Y hh:mm A';

/** The batch's name, and from when to when it was held. */
export function textsOfBatch({ batchName, batchStartDate, batchEndDate }: BatchToComplete) {
  const { classroom } = texts();
  const parse = CurrentLanguage.stringTemplateParser;
  return {
    name: parse(classroom.batchName, { name: batchName }),
    timeLabel: parse(classroom.batchTime),
    time: parse(classroom.batchDate, {
      startDate: shownDate(batchStartDate, PATTERN),
      endDate: shownDate(batchEndDate, PATTERN),
    }),
  };
}
