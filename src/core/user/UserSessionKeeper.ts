import { getApiUrl } from '@/core/config/addresses';
import { createHeartbeat } from '@/core/heartbeat';
import { requestText } from '@/core/http/requestJson';
import type { RequestOptions } from '@/core/http/submitRequest';
import { session } from '@/core/state/session';
import { AccountApiPaths } from '@/core/tables/accountApiPaths';
import { UserContexts } from '@/core/tables/signInCodes';

const APP_STATES = ['active', 'inactive', 'background'];

let isLoggedIn = false;

const heartbeat = createHeartbeat({ seconds: 120, afterAnswer: true }, () =>
  UserSessionKeeper.updateUserSessionForEveryTwoMinutes(),
);

/** Tells the server that the session is alive while the app is in use, and that it has ended. */
export const UserSessionKeeper = {
  currentAppState: 'active',

  setUserLoggedInStatus(status: boolean) {
    isLoggedIn = status;
    if (!status) heartbeat.stop();
  },

  handleAppStateChange(state: string) {
    if (APP_STATES.includes(state)) UserSessionKeeper.currentAppState = state;
  },

  /** There is one timer: this replaces a running one. */
  initializeUserSessionTimer: heartbeat.start,

  /** A failure reaches the host by the bus, like any other. */
  async updateUserSessionForEveryTwoMinutes(): Promise<void> {
    if (isLoggedIn && UserSessionKeeper.currentAppState === 'active')
      await UserSessionKeeper.updateUserSession(false);
  },

  /** Sends nothing for a user who is working offline. Rejects with a `RequestError`. */
  async updateUserSession(isLoggedOut: boolean, options?: RequestOptions): Promise<string | undefined> {
    const { user, isOnline } = session;
    return user?.allowOffline() && !isOnline ? undefined : tellOfSession(isLoggedOut, options);
  },
};

/** The same for whoever wants to know whether the server is there, whatever the app takes the network for. */
export function tellOfSession(isLoggedOut: boolean, options?: RequestOptions): Promise<string> {
  // Spelled otherwise than the `lastLoggedInMode` of the sign-in.
  const lastLoggedinMode = session.user?.isK12Segment() ? UserContexts.STUDENT : UserContexts.LEARNER;
  return requestText(getApiUrl(AccountApiPaths.UPDATE_USER_SESSION), {
    method: 'POST',
    body: { isLoggedOut, lastLoggedinMode },
    suppressDenial: isLoggedOut,
    isChange: false,
    ...options,
  });
}
