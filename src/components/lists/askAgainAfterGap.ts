import { onTimeToReconnect } from '@/platform/network/onTimeToReconnect';

import { failureOf } from './loadFailure';

/**
 * Asks once more where no answer came, and the phone has changed its network meanwhile or was in a pocket: what was
 * under way then may be dead, and tell so only afterwards. While there is no network, the failure is the answer.
 */
export async function askAgainAfterGap<T>(ask: () => Promise<T>): Promise<T> {
  let hadGap = false;
  const stopListening = onTimeToReconnect(() => (hadGap = true));
  try {
    return await ask();
  } catch (error) {
    if (!hadGap || (await failureOf(error)) !== 'unreachable') throw error;
  } finally {
    stopListening();
  }
  return askAgainAfterGap(ask);
}
