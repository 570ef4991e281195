import { DateUtils } from '@/core/base/DateUtils';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { ParticipantAttendanceStatus } from '@/models/codes/batchCodes';
import { ModuleStates } from '@/models/codes/moduleStates';

import type { JourneyModule } from './JourneyModule';

export interface StatusLine {
  /** Empty when there is nothing to say. */
  moduleStatus: string;
  /** A clock belongs before the text. */
  showTimeIcon: boolean;
}

/** When a journey's module is due, held or over, or how long it takes. */
export function statusLineOf(
  module: JourneyModule,
  journey: { isStandardJourney: boolean; isDripJourney: boolean },
): StatusLine {
  if (module.isClassRoomModule()) {
    if (!module.batchMeta) return { moduleStatus: '', showTimeIcon: false };
    if (module.batchMeta.isNominationBatch)
      return { moduleStatus: texts().journey.nominatedText, showTimeIcon: false };
    return { moduleStatus: batchLineOf(module, 'D MMM,YYYY'), showTimeIcon: true };
  }
  if (module.isSelfPaced()) return { moduleStatus: selfPacedLineOf(module, journey), showTimeIcon: true };
  if (module.isLiveModule()) return { moduleStatus: sessionLineOf(module), showTimeIcon: true };
  return { moduleStatus: '', showTimeIcon: true };
}

type BatchDates = Pick<
  JourneyModule,
  'batchStatus' | 'participantBatchStatus' | 'moduleStartDate' | 'moduleEndDate'
>;

/** The batch's dates, and once it is over, whether the learner was there. */
function batchLineOf(batch: BatchDates, endPattern: string) {
  const { journeyModuleScheduledText, journeyModuleAttendedText } = texts().journey;
  if (hasMissedBatch(batch)) return absentLineOf(batch, endPattern);
  const isOver = batch.batchStatus === ModuleStates.COMPLETED;
  return fillDates(isOver ? journeyModuleAttendedText : journeyModuleScheduledText, batch, endPattern);
}

export const hasMissedBatch = ({ batchStatus, participantBatchStatus }: Partial<BatchDates>) =>
  batchStatus === ModuleStates.COMPLETED && participantBatchStatus === ParticipantAttendanceStatus.ABSENT;

export const absentLineOf = (batch: Partial<BatchDates>, endPattern: string) =>
  fillDates(texts().journey.journeyModuleAbsentText, batch, endPattern);

const fillDates = (text: string, batch: Partial<BatchDates>, endPattern: string) =>
  stringTemplateParser(text, {
    startDate: DateUtils.formatDate(batch.moduleStartDate, 'D MMM'),
    endDate: DateUtils.formatDate(batch.moduleEndDate, endPattern),
  });

function selfPacedLineOf(
  module: JourneyModule,
  { isStandardJourney, isDripJourney }: { isStandardJourney: boolean; isDripJourney: boolean },
) {
  const { journeyModuleDueDateText, durationText } = texts().journey;
  const { estimatedTime, moduleCompletionDueDate: dueDate } = module;
  const duration = () =>
    stringTemplateParser(durationText, {
      duration: DateUtils.formatSecondsToText(estimatedTime * 60),
    });

  if (isDripJourney && estimatedTime) return duration();
  if (dueDate && !(module.isComplete && module.completionPercentage === 100))
    return stringTemplateParser(journeyModuleDueDateText, {
      dueDate: DateUtils.formatDate(dueDate, 'D MMM, YYYY'),
    });
  const isNotBegun = !module.isComplete && isStandardJourney && module.enrolledOn === null;
  return isNotBegun && estimatedTime ? duration() : '';
}

function sessionLineOf(module: JourneyModule) {
  const { scheduledForText, viewRecording } = texts().journey;
  if (!module.isDraft()) return viewRecording;
  const { scheduledDate } = module.getMetaInformation();
  return stringTemplateParser(scheduledForText, {
    moduleStatusForLive: DateUtils.formatDate(scheduledDate, 'D MMM, YYYY'),
  });
}
