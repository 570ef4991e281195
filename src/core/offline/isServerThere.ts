import { UserSessionKeeper } from '@/core/user/UserSessionKeeper';

import type { Owner } from './keptWork';
import { obstacleIn } from './obstacleIn';
import { requireSessionOf } from './requireSessionOf';
import { SILENTLY } from './sendWork';

const PATIENCE_MS = 15_000;

/** Whether the main server answers this person's session: it is told that the session is alive, which changes nothing. */
export async function isServerThere(owner: Owner): Promise<boolean> {
  try {
    requireSessionOf(owner);
    await UserSessionKeeper.updateUserSession(false, { ...SILENTLY, timeout: PATIENCE_MS });
    return true;
  } catch (error) {
    return !['nobodyThere', 'sessionOver'].includes(obstacleIn(error));
  }
}
