/*
 * Turns failures into JSON answers with a fitting status. A handler that cannot go on throws
 * through `refuse`, and the error handler sends the status and text that the exception carries;
 * whatever else is thrown becomes a 500. The body readers leave by the same way, so a caller that
 * gets a value back knows that it was an object or a list.
 */
import type { Context, ErrorHandler, NotFoundHandler } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';

import type { SandboxEnv } from './routeGroup';

class Refusal extends Error {
  constructor(
    readonly status: ContentfulStatusCode,
    message: string,
    readonly errorCode?: number | string,
  ) {
    super(message);
  }
}

/** Ends the request with a failure in the server's form: `user ?? refuse(404, 'No such user.')`. */
export function refuse(status: ContentfulStatusCode, message: string, errorCode?: number | string): never {
  throw new Refusal(status, message, errorCode);
}

/** The request's JSON object. Any member may be missing: the handler checks those it needs. */
export async function jsonBody<Body>(c: Context<SandboxEnv>): Promise<Partial<Body>> {
  if (!c.req.header('Content-Type')?.includes('application/json')) refuse(415, 'The body must be JSON.');
  // A body that can't be parsed becomes undefined here, and so ends as a 400 below instead of a
  // 500.
  const body: unknown = await c.req.json().catch(() => undefined);
  // `null` has the type "object" too, hence the first test. Lists also pass, which `jsonList`
  // relies on.
  return body && typeof body === 'object' ? body : refuse(400, 'The body is not a JSON object.');
}

/** The request's JSON list. */
export async function jsonList<Item>(c: Context<SandboxEnv>): Promise<Item[]> {
  const body = await jsonBody(c);
  return Array.isArray(body) ? body : refuse(400, 'The body is not a JSON list.');
}

export const answerNotFound: NotFoundHandler<SandboxEnv> = (c) => {
  const hint = c.req.path.startsWith('/modular/') ? " It isn't on the organisation's modular list." : '';
  return c.json({ message: `The sandbox has no answer to ${c.req.method} ${c.req.path}.${hint}` }, 404);
};

export const answerError: ErrorHandler<SandboxEnv> = (error, c) => {
  if (error instanceof Refusal)
    return c.json({ message: error.message, errorCode: error.errorCode }, error.status);
  console.error(error);
  return c.json({ message: `The sandbox failed: ${error.message}` }, 500);
};
