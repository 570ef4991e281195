import { tellOfSession } from '@/core/user/UserSessionKeeper';

import type { Owner } from './keptWork';
import { type Obstacle, obstacleIn } from './obstacleIn';
import { requireSessionOf } from './requireSessionOf';
import { SILENTLY } from './silently';

const PATIENCE_MS = 15_000;

/** What keeps the main server from answering. It is told that the session is alive, which changes nothing. */
const obstacleToServer = (): Promise<Obstacle | undefined> =>
  tellOfSession(false, { ...SILENTLY, timeout: PATIENCE_MS }).then(() => undefined, obstacleIn);

/** Whether the main server answers at all, if only with a refusal. It is asked even while the app is offline. */
export const isAnswered = async () => (await obstacleToServer()) !== 'nobodyThere';

/** Whether the main server answers the session that is running. */
export async function isSessionAnswered(): Promise<boolean> {
  const obstacle = await obstacleToServer();
  return obstacle !== 'nobodyThere' && obstacle !== 'sessionOver';
}

/** Whether the main server answers this person's session. */
export async function isServerThere(owner: Owner): Promise<boolean> {
  try {
    requireSessionOf(owner);
  } catch {
    return false;
  }
  return isSessionAnswered();
}
