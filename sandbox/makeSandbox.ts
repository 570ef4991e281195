import { Hono } from 'hono';
import { cors } from 'hono/cors';

import { makeRecords } from './records/makeRecords';
import { openRoutes, signedInRoutes } from './routes/allRoutes';
import { requireToken } from './server/access';
import { makeBroker } from './server/broker';
import { controlRoutes } from './server/controlRoutes';
import { answerError, answerNotFound } from './server/failures';
import { checkModularRoute, routedPath } from './server/modularRouting';
import { makeOrders, realWait } from './server/orders';
import { fillOwnAddress } from './server/ownAddress';
import { logRequests, makeLog } from './server/requestLog';
import type { SandboxEnv, SandboxState } from './server/routeGroup';
import { serveFiles, serveFonts } from './server/serveFiles';
import { obeyStandingOrders } from './server/standingOrders';

export type Sandbox = ReturnType<typeof makeSandbox>;

export const WEB_BUILD = `${process.env.DIST || 'dist'}/web`;

const freshState = (): SandboxState => ({
  records: makeRecords(),
  broker: makeBroker(),
  requests: [],
  standingOrders: [],
});

/**
 * A learning server with one practice organisation, all in memory. `app.request` asks it without a
 * port; `startSandbox` gives it one.
 */
export function makeSandbox({ webRoot = WEB_BUILD, wait = realWait } = {}) {
  const state = freshState();
  const log = makeLog(state);
  const orders = { ...makeOrders(state, wait), reset: () => void Object.assign(state, freshState()) };

  const app = new Hono<SandboxEnv>({ getPath: (request) => routedPath(request, state.records) });
  app.use(cors({ maxAge: 600 }));
  app.route('/sandbox', controlRoutes(log, orders));
  app.use((c, next) => {
    c.set('records', state.records);
    c.set('broker', state.broker);
    return next();
  });
  app.use(logRequests(state), fillOwnAddress, obeyStandingOrders(state), checkModularRoute);

  for (const routes of openRoutes) app.route('/', routes);
  app.use('/:service{api|modular|svc}/*', requireToken);
  for (const routes of signedInRoutes) app.route('/', routes);

  app.get('/fonts/*', serveFonts);
  app.get('*', serveFiles('sandbox/assets'), serveFiles(webRoot));
  app.notFound(answerNotFound).onError(answerError);

  return {
    app,
    log,
    orders,
    /** To read what the app has changed, or to arrange what no order covers. */
    get records() {
      return state.records;
    },
    /** To see who listens on a channel, or to publish what no order covers. */
    get broker() {
      return state.broker;
    },
  };
}
