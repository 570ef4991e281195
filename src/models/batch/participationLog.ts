import { objectsIn, parseObject } from '@/core/base/json';

/** A learner's attendance in one batch. Each value is one of `ParticipantAttendanceStatus`. */
export interface BatchParticipationLog {
  batchId?: number;
  attendance?: number;
  sessionParticipationLog?: { sessionId?: number; attendance?: number }[] | null;
}

interface StoredLog extends BatchParticipationLog {
  additionalParticipationLogs?: BatchParticipationLog[] | null;
}

/** The server files the log of a learner's first batch at the top, and all further ones in a list inside it. */
export function getAllBatchesParticipationLog(text: string | null | undefined): BatchParticipationLog[] {
  const stored = parseObject<StoredLog>(text);
  if (!stored) return [];
  const { additionalParticipationLogs, ...first } = stored;
  return [first, ...objectsIn(additionalParticipationLogs)];
}

/** A learner's marks in a batch. Where none are filed for it, the first ones count. */
export function participationIn(batchId: number | undefined, text: string | null | undefined) {
  const logs = getAllBatchesParticipationLog(text);
  return logs.find((log) => log.batchId === batchId) ?? logs[0];
}

export const getSelectedBatchParticipationLog = (logs: BatchParticipationLog[], batchId: number) =>
  logs.find((log) => log.batchId === batchId);
