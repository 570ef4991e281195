import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { moment } from '@/core/base/dates';
import { objectsIn, parseObject } from '@/core/base/json';
import { type BatchAudienceMeta, getBatchAudienceMeta } from '@/models/batch/getBatchAudienceMeta';
import {
  getAllBatchesParticipationLog,
  getSelectedBatchParticipationLog,
} from '@/models/batch/participationLog';
import { ParticipantAttendanceStatus as Attendance } from '@/models/codes/batchCodes';
import { ModuleEnrollmentTypes } from '@/models/codes/enrolmentTypes';
import { ModuleStates } from '@/models/codes/moduleStates';

import type { ModuleJson } from './ModuleJson';

interface BatchMeta {
  registrationClosingDate?: string;
  isUnenrollRestricted?: boolean;
  isNominationBatch?: boolean;
}

export function isUserPresentInModule({ participationLog, batchInfo }: ModuleJson) {
  const logs = getAllBatchesParticipationLog(participationLog);
  const log = batchInfo && getSelectedBatchParticipationLog(logs, batchInfo.batchId);
  if (!log) return false;

  const isPresent = ({ attendance }: { attendance?: number }) => attendance === Attendance.PRESENT;
  const sessions = objectsIn(log.sessionParticipationLog);
  if (!sessions.length) return isPresent(log);
  return ApplicationConfiguration.isAllSessionAttendanceTobeConsideredForCompletion
    ? sessions.every(isPresent)
    : sessions.some(isPresent);
}

export function isClassRoomModuleCompleted({ participationLog, batchInfo }: ModuleJson) {
  const [log] = getAllBatchesParticipationLog(participationLog);
  return batchInfo?.batchStatus === ModuleStates.COMPLETED && !!log && log.attendance !== Attendance.ABSENT;
}

export const isUserSelfEnrolledToBatch = ({ audienceMeta }: ModuleJson, batchId: number) =>
  getBatchAudienceMeta(audienceMeta, batchId)?.enrollmentType === ModuleEnrollmentTypes.SELF;

export const isSurveyTaken = ({ audienceMeta }: ModuleJson) =>
  (parseObject<BatchAudienceMeta>(audienceMeta)?.webhookResponse ?? '') !== '';

/** A batch may forbid leaving once its registration has closed. */
export function isUnenrollRestrictedFromBatch({ batchInfo }: ModuleJson) {
  const batch = parseObject<BatchMeta>(batchInfo?.batchMetaData);
  if (!batch?.registrationClosingDate || batch.isNominationBatch) return false;
  return !!batch.isUnenrollRestricted && moment(batch.registrationClosingDate).isBefore();
}
