import { refuse } from './failures';
import type { makeLog } from './requestLog';
import { routeGroup } from './routeGroup';

type Orders = Record<string, (...values: never[]) => unknown>;

/** The log and the orders from outside the process: an order's arguments travel as a JSON list. */
export const controlRoutes = (log: ReturnType<typeof makeLog>, orders: Orders) =>
  routeGroup()
    .get('/log', (c) => c.json(log.all()))
    .post('/orders/:name', async (c) => {
      const name = c.req.param('name');
      if (!Object.hasOwn(orders, name)) refuse(404, `The orders are: ${Object.keys(orders).join(', ')}.`);
      const result = orders[name]!(...(JSON.parse((await c.req.text()) || '[]') as never[]));
      return typeof result === 'string' ? c.text(result) : c.body(null, 204);
    });
