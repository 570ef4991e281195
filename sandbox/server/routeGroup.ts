import type { HttpBindings } from '@hono/node-server';
import { Hono } from 'hono';

import type { Records } from '../records/makeRecords';
import type { Session } from '../records/sessions';
import type { User } from '../records/users';
import type { Broker } from './broker';
import type { LoggedRequest } from './requestLog';
import type { StandingOrder } from './standingOrders';

/** Everything that a reset takes back. */
export interface SandboxState {
  records: Records;
  broker: Broker;
  requests: LoggedRequest[];
  standingOrders: StandingOrder[];
}

export interface SandboxEnv {
  Bindings: Partial<HttpBindings>;
  Variables: {
    records: Records;
    broker: Broker;
    /** The request's entry in the log. */
    logged: LoggedRequest;
    /** Who asks: known to the signed-in routes only. */
    user: User;
    session: Session;
  };
}

/** The routes of one feature. A handler finds the records and the user in `c.var`. */
export const routeGroup = () => new Hono<SandboxEnv>();
