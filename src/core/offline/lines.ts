import { makeQueues } from '@/core/base/makeQueue';

import { isServerThere } from './isServerThere';
import { isUsage, type Work } from './keptWork';
import { activityOf } from './kindsOfWork';

/** Each activity has two: whoever hands in a quiz needn't wait for usage to arrive. */
export const lineOf = (work: Work) =>
  isUsage(work) ? `usage ${work.activityId}` : answersLineOf(activityOf(work));

export const answersLineOf = (activityId: number | string) => `answers ${activityId}`;

/** There is no other way out, so nothing goes out twice, nor an older state behind a newer one. */
export const inLine = makeQueues();

/** By line: how many requests in a row nobody has answered, and what had been made by the end of the last one. */
const silences = new Map<string, { count: number; lastMade: number; failure: unknown }>();

/** A clock can be put back. */
let lastNumber = 0;
export const nextNumber = () => ++lastNumber;

export function noteSilence(work: Work, failure: unknown) {
  const count = (silences.get(lineOf(work))?.count ?? 0) + 1;
  silences.set(lineOf(work), { count, lastMade: lastNumber, failure });
}

export const noteAnswer = (work: Work) => void silences.delete(lineOf(work));

/**
 * On a dead line each request would take as long to fail. What was made before the last one failed fails with it, unless
 * only that one got lost.
 */
export async function sharedFailure(work: Work, number: number): Promise<unknown> {
  const silence = silences.get(lineOf(work));
  if (!silence || number > silence.lastMade) return undefined;
  if (silence.count < 2 && (await isServerThere(work))) return undefined;
  // From now on nobody need ask again.
  Object.assign(silence, { count: 2, lastMade: lastNumber });
  return silence.failure;
}
