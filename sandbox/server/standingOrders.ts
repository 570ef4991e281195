import type { Context, MiddlewareHandler } from 'hono';

import { isPath, type PathMatch } from './requestLog';
import type { SandboxEnv, SandboxState } from './routeGroup';

/** Takes the place of the next `times` answers to a path; by calling `next` it lets the route answer. */
export interface StandingOrder {
  path: PathMatch;
  times: number;
  answer: MiddlewareHandler<SandboxEnv>;
}

/** Orders for the same path take their turns in the order in which they were given. */
export const obeyStandingOrders =
  (state: SandboxState): MiddlewareHandler<SandboxEnv> =>
  (c, next) => {
    const order = state.standingOrders.find(
      ({ path, times }) => times > 0 && isPath(path, c.var.logged.path),
    );
    if (!order) return next();
    order.times -= 1;
    return order.answer(c, next);
  };

export function dropConnection(c: Context<SandboxEnv>) {
  c.var.logged.status = 0;
  // A browser quietly asks again when a connection closes before its first byte, but not after noise.
  (c.env as SandboxEnv['Bindings'] | undefined)?.incoming?.socket.end('connection lost\r\n\r\n');
  // For those who ask without a socket, as the simulated phones do.
  return c.body(null, 502, { 'Connection-Lost': 'true' });
}
