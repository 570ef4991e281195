import type { MiddlewareHandler } from 'hono';

import { refuse } from './failures';
import type { SandboxEnv } from './routeGroup';

export const SESSION_ENDED = 'Your session has ended. Please sign in again.';

/** Lets a request pass only with the access token of a running session, and says whose it is. */
export const requireToken: MiddlewareHandler<SandboxEnv> = (c, next) => {
  const token = c.req.header('Access-Token') || refuse(401, 'Please sign in.');
  const session =
    c.var.records.sessions.find(({ accessToken, state }) => accessToken === token && state === 'running') ??
    refuse(401, SESSION_ENDED);
  c.set('session', session);
  c.set('user', session.user);
  c.var.logged.userName = session.user.userName;
  return next();
};
