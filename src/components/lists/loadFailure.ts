import { RequestError } from '@/core/http/RequestError';
import { texts } from '@/language/texts';
import { isConnected } from '@/platform/network/network';

/** What went wrong, as far as it matters to the learner. */
export type LoadFailure = 'offline' | 'unreachable' | 'broken';

export async function failureOf(error: unknown): Promise<LoadFailure> {
  const reason = error instanceof RequestError ? error.reason : undefined;
  if (reason === 'offline') return 'offline';
  // A download or an address from elsewhere fails with an error of its own.
  if (reason && reason !== 'unreachable') return 'broken';
  if (!(await isConnected())) return 'offline';
  return reason ?? 'broken';
}

export function failureText(failure: LoadFailure): string {
  const { alert, emptyView } = texts().common;
  return {
    offline: alert.offlineMessage,
    unreachable: emptyView.sorryWeAreLost,
    broken: emptyView.somethingIsBroken,
  }[failure];
}
