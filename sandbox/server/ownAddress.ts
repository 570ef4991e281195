import type { MiddlewareHandler } from 'hono';

/** Stands for the sandbox's address in records and answers: `${OWN_ADDRESS}/img/asha.png`. */
export const OWN_ADDRESS = '{sandbox}';

/** Writes the address by which the sandbox was reached into every JSON answer. */
export const fillOwnAddress: MiddlewareHandler = async (c, next) => {
  await next();
  if (!c.res.body || !c.res.headers.get('Content-Type')?.includes('application/json')) return;
  const { origin } = new URL(c.req.url);
  c.res = new Response((await c.res.text()).replaceAll(OWN_ADDRESS, origin), c.res);
  c.res.headers.delete('Content-Length');
};
