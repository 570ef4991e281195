import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { unlessDone } from '@/core/http/unlessDone';
import { GeoLocation } from '@/core/location/GeoLocation';
import { texts } from '@/language/texts';
import {
  getAllBatchesParticipationLog,
  getSelectedBatchParticipationLog,
} from '@/models/batch/participationLog';
import { ParticipantAttendanceStatus } from '@/models/codes/batchCodes';
import { whatWentWrong } from '@/models/module/moduleAlerts';

import { fetchClassroom } from '../screen/classroomService';
import { attendanceIn } from '../sessions/sessionRules';
import { type AttendanceAnswer, type AttendanceQrPayload, BatchApi } from './BatchApi';

const QrAttendanceErrorCodes = {
  INVALID_LOCATION: 'QJ_QR_001',
  INVALID_AUDIENCE_IN_BATCH: 'QJ_QR_002',
  INVALID_BATCH_SESSION: 'QJ_QR_003',
  BATCH_OR_SESSION_NOT_STARTED: 'QJ_QR_004',
} as const;

/** Why a learner hasn't been counted. */
export type AttendanceFailure = 'invalidCode' | 'notStarted' | 'wrongPlace' | 'noPosition' | 'failed';

const failureOf: Record<string, AttendanceFailure> = {
  [QrAttendanceErrorCodes.INVALID_LOCATION]: 'wrongPlace',
  [QrAttendanceErrorCodes.INVALID_AUDIENCE_IN_BATCH]: 'invalidCode',
  [QrAttendanceErrorCodes.INVALID_BATCH_SESSION]: 'invalidCode',
  [QrAttendanceErrorCodes.BATCH_OR_SESSION_NOT_STARTED]: 'notStarted',
};

/** Counts the learner as present. Resolves with what they were counted for, or with the reason why not. */
export async function markAttendance(
  payload: AttendanceQrPayload,
): Promise<AttendanceAnswer | AttendanceFailure> {
  try {
    let answer = await requestAttendance(payload);
    if (answer.errorCode === QrAttendanceErrorCodes.INVALID_LOCATION) {
      const doubt = await doubtAbout(answer.location);
      if (doubt) return doubt;
      answer = await requestAttendance(payload, false);
    }
    return answer.errorCode ? (failureOf[answer.errorCode] ?? 'failed') : answer;
  } catch {
    return 'failed';
  }
}

/** The server counts them only once, and refuses a second scan. */
async function requestAttendance(
  payload: AttendanceQrPayload,
  checkLocation?: boolean,
): Promise<AttendanceAnswer> {
  let counted: AttendanceAnswer | undefined;
  const request = BatchApi.updateAttandanceFromDashboardScanner(payload, checkLocation);
  async function isCounted(signal: AbortSignal) {
    counted = await countedFor(payload, signal);
    return !!counted;
  }
  const answer = await unlessDone(
    request,
    isCounted,
    ({ errorCode }) => errorCode === QrAttendanceErrorCodes.BATCH_OR_SESSION_NOT_STARTED,
  );
  return answer ?? counted ?? {};
}

/** What the server has counted the learner for; nothing if it hasn't. */
async function countedFor({ moduleId, batchId, sessionId }: AttendanceQrPayload, signal: AbortSignal) {
  const classroom = await fetchClassroom({ moduleId }, signal);
  if ('refusal' in classroom) return undefined;
  const { name, batchInfo, participationLog } = classroom.module;
  const log = getSelectedBatchParticipationLog(getAllBatchesParticipationLog(participationLog), batchId);
  const attendance = sessionId ? attendanceIn(log, sessionId) : log?.attendance;
  if (attendance !== ParticipantAttendanceStatus.PRESENT) return undefined;
  // Of several batches, the module names only one.
  return { moduleName: name, batchName: batchInfo?.batchId === batchId ? batchInfo.batchName : undefined };
}

/** The server knows only the venue: the phone says whether it is there. Nothing if it is. */
async function doubtAbout(venue: AttendanceAnswer['location']): Promise<AttendanceFailure | undefined> {
  const position = await GeoLocation.getPosition().catch(() => undefined);
  if (!position) return 'noPosition';
  const { latitude, longitude } = position.coords;
  const km = GeoLocation.calculateDistanceBetweenTwoCoordinates(
    latitude,
    longitude,
    Number(venue?.lat),
    Number(venue?.lng),
  );
  return km <= ApplicationConfiguration.classroomCompletionLocationRadius / 1000 ? undefined : 'wrongPlace';
}

/** What happened, and what to do about it. */
export function textsOfFailure(failure: AttendanceFailure): [what: string, toDo: string] {
  const { module } = texts();
  switch (failure) {
    case 'invalidCode':
      return [module.invalidQrCode, module.invalidQrCodeToDo];
    case 'notStarted':
      return [module.batchSessionNotStarted, module.batchSessionNotStartedToDo];
    case 'wrongPlace':
      return [module.invalidLocation, module.invalidLocationToDo.trim()];
    case 'noPosition':
      return [module.positionNotFound, ''];
    case 'failed':
      return [whatWentWrong(), ''];
  }
}
