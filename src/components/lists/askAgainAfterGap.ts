import { watchForGap } from '@/platform/network/watchForGap';

import { failureOf } from './loadFailure';

/**
 * Asks once more where no answer came, and the phone has changed its network meanwhile or was in a pocket: what was
 * under way then may be dead, and tell so only afterwards. While there is no network, the failure is the answer.
 */
export async function askAgainAfterGap<T>(ask: () => Promise<T>): Promise<T> {
  const { hadGap, stop } = watchForGap();
  try {
    return await ask();
  } catch (error) {
    if (!hadGap() || (await failureOf(error)) !== 'unreachable') throw error;
  } finally {
    stop();
  }
  return askAgainAfterGap(ask);
}
