import type { BatchToComplete } from '@/components/views/classroom/attendance/BatchApi';
import { shownDate } from '@/components/views/evaluations/shownDate';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';

const PATTERN = 'MMM DD, Y hh:mm A';

/** The batch's name, and from when to when it was held. */
export function textsOfBatch({ batchName, batchStartDate, batchEndDate }: BatchToComplete) {
  const { classroom } = texts();
  return {
    name: stringTemplateParser(classroom.batchName, { name: batchName }),
    timeLabel: classroom.batchTime,
    time: stringTemplateParser(classroom.batchDate, {
      startDate: shownDate(batchStartDate, PATTERN),
      endDate: shownDate(batchEndDate, PATTERN),
    }),
  };
}
