import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { moment } from '@/core/base/dates';
import { objectsIn, parseObject } from '@/core/base/json';
import { type BatchAudienceMeta, getBatchAudienceMeta } from '@/models/batch/getBatchAudienceMeta';
import {
  getAllBatchesParticipationLog,
  getSelectedBatchParticipationLog,
  participationIn,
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

/** Who has missed one batch may have been in the next: the one that they are in now counts. */
export const currentParticipation = ({ participationLog, batchInfo }: ModuleJson) =>
  participationIn(batchInfo?.batchId, participationLog);

export function isClassRoomModuleCompleted(module: ModuleJson) {
  const log = currentParticipation(module);
  return (
    module.batchInfo?.batchStatus === ModuleStates.COMPLETED && !!log && log.attendance !== Attendance.ABSENT
  );
}

export const isUserSelfEnrolledToBatch = ({ audienceMeta }: ModuleJson, batchId: number) =>
  getBatchAudienceMeta(audienceMeta, batchId)?.enrollmentType === ModuleEnrollmentTypes.SELF;

/** The answer is filed with the learner's first batch, or with the one that they are in now. */
export function isSurveyTaken({ audienceMeta, batchInfo }: ModuleJson) {
  const first = parseObject<BatchAudienceMeta>(audienceMeta);
  const current = batchInfo && getBatchAudienceMeta(audienceMeta, batchInfo.batchId);
  return [first, current].some((batch) => (batch?.webhookResponse ?? '') !== '');
}

/** A batch may forbid leaving once its registration has closed. */
export function isUnenrollRestrictedFromBatch({ batchInfo }: ModuleJson) {
  const batch = parseObject<BatchMeta>(batchInfo?.batchMetaData);
  if (!batch?.registrationClosingDate || batch.isNominationBatch) return false;
  return !!batch.isUnenrollRestricted && moment(batch.registrationClosingDate).isBefore();
}
