import { randomUUID } from 'node:crypto';

import type { User } from './users';

export interface Session {
  user: User;
  accessToken: string;
  refreshToken: string;
  /** The refresh token outlives an expired session, but not a log-out. */
  state: 'running' | 'expired' | 'loggedOut';
  /** Where its pushes go. */
  deviceToken?: string;
  /** The number to which this session last had a code sent. */
  mobileCheck?: { number: string; wrongCodes: number; isVerified: boolean };
}

export function openSession(sessions: Session[], user: User) {
  const session: Session = {
    user,
    accessToken: `access-${randomUUID()}`,
    refreshToken: `refresh-${randomUUID()}`,
    state: 'running',
  };
  sessions.push(session);
  return session;
}
