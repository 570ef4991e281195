import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { moment } from '@/core/base/dates';
import { parseObject } from '@/core/base/json';
import { ModuleEnrollmentTypes } from '@/models/codes/enrolmentTypes';
import { ModuleStates } from '@/models/codes/moduleStates';

import type { ModuleJson } from './ModuleJson';

const Attendance = { PRESENT: 0, ABSENT: 1 } as const;

interface ParticipationLog {
  batchId?: number;
  attendance?: number;
  sessionParticipationLog?: { attendance?: number }[] | null;
  additionalParticipationLogs?: ParticipationLog[] | null;
}

interface AudienceEntry {
  batchId?: number;
  enrollmentType?: number;
  webhookResponse?: unknown;
  additionalBatches?: AudienceEntry[] | null;
}

interface BatchMeta {
  registrationClosingDate?: string;
  isUnenrollRestricted?: boolean;
  isNominationBatch?: boolean;
}

/** The server files a learner's first batch at the top of an entry, and all further ones in a list inside it. */
function entryOfBatch<Entry extends { batchId?: number }>(
  batchId: number,
  first?: Entry,
  more?: Entry[] | null,
) {
  return first?.batchId === batchId ? first : more?.find((entry) => entry.batchId === batchId);
}

export function isUserPresentInModule({ participationLog, batchInfo }: ModuleJson) {
  const logs = parseObject<ParticipationLog>(participationLog);
  const log = batchInfo && entryOfBatch(batchInfo.batchId, logs, logs?.additionalParticipationLogs);
  if (!log) return false;

  const isPresent = ({ attendance }: { attendance?: number }) => attendance === Attendance.PRESENT;
  const sessions = log.sessionParticipationLog;
  if (!sessions?.length) return isPresent(log);
  return ApplicationConfiguration.isAllSessionAttendanceTobeConsideredForCompletion
    ? sessions.every(isPresent)
    : sessions.some(isPresent);
}

export function isClassRoomModuleCompleted({ participationLog, batchInfo }: ModuleJson) {
  const log = parseObject<ParticipationLog>(participationLog);
  return batchInfo?.batchStatus === ModuleStates.COMPLETED && !!log && log.attendance !== Attendance.ABSENT;
}

export function isUserSelfEnrolledToBatch({ audienceMeta }: ModuleJson, batchId: number) {
  const audience = parseObject<AudienceEntry>(audienceMeta);
  const entry = entryOfBatch(batchId, audience, audience?.additionalBatches);
  return entry?.enrollmentType === ModuleEnrollmentTypes.SELF;
}

export const isSurveyTaken = ({ audienceMeta }: ModuleJson) =>
  (parseObject<AudienceEntry>(audienceMeta)?.webhookResponse ?? '') !== '';

/** A batch may forbid leaving once its registration has closed. */
export function isUnenrollRestrictedFromBatch({ batchInfo }: ModuleJson) {
  const batch = parseObject<BatchMeta>(batchInfo?.batchMetaData);
  if (!batch?.registrationClosingDate || batch.isNominationBatch) return false;
  return !!batch.isUnenrollRestricted && moment(batch.registrationClosingDate).isBefore();
}
