import { parseObject } from '@/core/base/json';
import { texts } from '@/language/texts';
import { ParticipantAttendanceStatus } from '@/models/codes/batchCodes';
import { EnrollmentStatus } from '@/models/codes/enrolmentTypes';
import { ModuleStates } from '@/models/codes/moduleStates';
import { currentParticipation } from '@/models/module/classroomRules';
import type { LearnerModule } from '@/models/module/LearnerModule';

import { enrollStatusOf } from './cardEnrolments';

/** What an explore card says on its picture about the learner's place in the module. */
export function enrolmentLabel(module: LearnerModule): string | undefined {
  const { enrolledText, completedText } = texts().common;
  const { batchInfo, participationLog } = module;
  if (module.isComplete) return completedText;
  if (enrollStatusOf(module) === EnrollmentStatus.COMPLETED) return enrolledText;
  if (!module.isClassRoomModule() || !batchInfo) return undefined;

  const isNominated = parseObject(batchInfo.batchMetaData)?.isNominationBatch === true;
  if (isNominated || batchInfo.batchStatus !== ModuleStates.COMPLETED || !participationLog)
    return enrolledText;
  const wasPresent = currentParticipation(module)?.attendance === ParticipantAttendanceStatus.PRESENT;
  return wasPresent ? completedText : undefined;
}
