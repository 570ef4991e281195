import { parseObject } from '@/core/base/json';
import { texts } from '@/language/texts';
import { ParticipantAttendanceStatus } from '@/models/codes/batchCodes';
import { ModuleStates } from '@/models/codes/moduleStates';
import { currentParticipation } from '@/models/module/classroomRules';
import type { LearnerModule } from '@/models/module/LearnerModule';
import { AppImages } from '@/theme/AppImages';

import { dayAndTimeText, dayText } from './cardDates';
import type { CardStatus } from './CardStatus';

const isHeld = ({ batchInfo }: LearnerModule) => batchInfo?.batchStatus === ModuleStates.COMPLETED;

/** Only an empty id says "no survey": settings without one count as having a survey. */
const awaitsSurvey = (module: LearnerModule) =>
  !module.isSurveyTaken() && module.getMetaInformation().surveyId !== '';

const surveyAvailable = (): CardStatus => ({
  symbol: AppImages.completed,
  label: texts().module.surveyAvailableText,
});

export function classroomStatus(module: LearnerModule, isCompact = false): CardStatus {
  const words = texts().module;
  const { batchInfo } = module;
  const start = batchInfo?.batchStartDate;
  const date = () =>
    batchInfo && (dayText(start) || (isCompact ? words.toBeAnnounced : words.datesToBeAnnounced));

  if (module.isInWaitlist) {
    const isNominated = parseObject(batchInfo?.batchMetaData)?.isNominationBatch === true;
    return { chip: isNominated ? words.nominatedText : words.waitListedText, date: date() };
  }
  if (!isHeld(module)) return { symbol: AppImages.notStarted, label: words.scheduled, date: date() };
  if (!module.isUserPresentInModule())
    return { symbol: AppImages.notStarted, label: words.absentOnText, date: date() };
  if (awaitsSurvey(module)) return { ...surveyAvailable(), date: date() };
  return { symbol: AppImages.completed, label: words.attendedOnText, date: dayAndTimeText(start) || date() };
}

/** The completed list's reminder. It goes by the mark for the whole batch, not by those of its sessions. */
export function surveyLine(module: LearnerModule) {
  const wasPresent = currentParticipation(module)?.attendance === ParticipantAttendanceStatus.PRESENT;
  return isHeld(module) && wasPresent && awaitsSurvey(module) ? surveyAvailable() : undefined;
}
