import { services } from '@/core/services';
import { isSessionOf } from '@/core/state/accessToken';
import { session } from '@/core/state/session';
import { HTTP_STATUS_CODES } from '@/core/tables/httpStatusCodes';

let renewal: Promise<boolean> | undefined;

/**
 * Sends what carries the session's token. When the server no longer takes that token, the session is renewed, once
 * for all who wait, and each of them sends again, once. A 401 that remains says that the session has ended.
 * Rejects when nobody could be asked for a new token: then the request is as good as unanswered.
 */
export async function withSession<Answer extends { status: number }>(
  token: string | undefined,
  send: () => Promise<Answer>,
  signal: AbortSignal,
): Promise<Answer> {
  const answer = await send();
  if (answer.status !== HTTP_STATUS_CODES.UNAUTHORIZED || !isRunning(token)) return answer;
  const hasNewToken = token !== session.accessToken || (await renewOnce());
  return hasNewToken && isRunning(token) && !signal.aborted ? send() : answer;
}

/** A late answer may belong to somebody who has logged out, or in whose place another has signed in. */
export const isRunning = (token: string | undefined) => !!token && isSessionOf(token) && !session.isEnding;

/** False when the session can't go on by itself, or is about to end. Rejects when no server could say. */
export async function renewOnce() {
  if (session.isEnding) return false;
  renewal ??= services.renewSession().finally(() => (renewal = undefined));
  return renewal;
}

/** For what ends or replaces the session: a refresh token may be good only once. Never rejects. */
export const renewalSettled = async () => void (await renewal?.catch(() => false));
