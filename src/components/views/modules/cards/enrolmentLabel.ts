import { parseObject } from '@/core/base/json';
import { texts } from '@/language/texts';
import { ParticipantAttendanceStatus } from '@/models/codes/batchCodes';
import { ModuleStates } from '@/models/codes/moduleStates';
import type { Module } from '@/models/module/Module';

/** What an explore card says on its picture about the learner's place in the module. */
export function enrolmentLabel(module: Module): string | undefined {
  const { enrolledText, completedText } = texts().common;
  const { batchInfo, participationLog } = module;
  if (module.isComplete) return completedText;
  if (module.isEnrolledAlready) return enrolledText;
  if (!module.isClassRoomModule() || !batchInfo) return undefined;

  const isNominated = parseObject(batchInfo.batchMetaData)?.isNominationBatch === true;
  if (isNominated || batchInfo.batchStatus !== ModuleStates.COMPLETED || !participationLog)
    return enrolledText;
  const wasPresent = parseObject(participationLog)?.attendance === ParticipantAttendanceStatus.PRESENT;
  return wasPresent ? completedText : undefined;
}
