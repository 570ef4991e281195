import type { MiddlewareHandler } from 'hono';

import { sentPath } from './modularRouting';
import type { SandboxEnv, SandboxState } from './routeGroup';

export interface LoggedRequest {
  method: string;
  /** As it arrived, without the query: "/modular/api/module/getPagedToDoList". */
  path: string;
  query: Record<string, string>;
  /** By their names in lower case. */
  headers: Record<string, string>;
  /** Parsed when it is JSON, else the text. Uploads aren't kept. */
  body?: unknown;
  /** Missing until the answer has gone out; 0 for a dropped connection. */
  status?: number;
  /** Whose access token it carried. */
  userName?: string;
  /** What was wrong with a request that was answered all the same. */
  note?: string;
}

/** A path or its end, in whole segments ("api/module/getPagedToDoList", "getPagedToDoList"), or a pattern. */
export type PathMatch = string | RegExp;

export const isPath = (wanted: PathMatch, path: string) =>
  typeof wanted === 'string' ? path.endsWith(`/${wanted.replace(/^\//, '')}`) : path.search(wanted) >= 0;

async function readBody(request: Request) {
  if (!request.body || !/json|text|urlencoded/.test(request.headers.get('Content-Type') ?? '')) return;
  const text = await request.clone().text();
  try {
    return JSON.parse(text) as unknown;
  } catch {
    return text;
  }
}

export const logRequests =
  (state: SandboxState): MiddlewareHandler<SandboxEnv> =>
  async (c, next) => {
    const logged: LoggedRequest = {
      method: c.req.method,
      path: sentPath(c.req.raw),
      query: c.req.query(),
      headers: c.req.header(),
      body: await readBody(c.req.raw),
    };
    state.requests.push(logged);
    c.set('logged', logged);
    await next();
    logged.status ??= c.res.status;
  };

export const makeLog = (state: SandboxState) => ({
  /** Every request since the last reset, in the order of arrival. */
  all: () => [...state.requests],
  to: (path: PathMatch) => state.requests.filter((request) => isPath(path, request.path)),
  clear: () => void state.requests.splice(0),
});
