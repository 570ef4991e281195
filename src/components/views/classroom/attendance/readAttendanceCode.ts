import { parseObject } from '@/core/base/json';

import type { AttendanceQrPayload } from './BatchApi';

/** What the host expects of a code. What isn't named may be anything. */
interface ExpectedCode {
  batchId?: number;
  sessionId?: number;
}

/**
 * The ids of a trainer's code; nothing if it is none, or that of another class. Anybody can print a code, and
 * its ids go into the path of a request: only whole numbers may pass.
 */
export function readAttendanceCode(
  text: string,
  expected: ExpectedCode = {},
): Required<AttendanceQrPayload> | undefined {
  const code = parseObject<Record<keyof AttendanceQrPayload, unknown>>(text);
  if (!code) return undefined;
  const { moduleId } = code;
  // Batches without sessions: left out, or null.
  const batchId = code.batchId ?? 0;
  const sessionId = code.sessionId ?? 0;
  // As they are written: the text "12" doesn't name batch 12.
  if (expected.batchId !== undefined && batchId !== expected.batchId) return undefined;
  if (expected.sessionId !== undefined && sessionId !== expected.sessionId) return undefined;

  const payload = { moduleId: toId(moduleId), batchId: toId(batchId), sessionId: toId(sessionId) };
  return payload.moduleId && Object.values(payload).every(Number.isSafeInteger) ? payload : undefined;
}

const toId = (value: unknown) =>
  typeof value !== 'object' && /^\d+$/.test(String(value)) ? Number(value) : NaN;
