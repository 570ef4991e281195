import { serveStatic } from '@hono/node-server/serve-static';
import type { MiddlewareHandler } from 'hono';
import { existsSync } from 'node:fs';

/** The files of a folder that may not exist yet: the web app is served only once it has been built. */
export function serveFiles(root: string): MiddlewareHandler {
  let serve: MiddlewareHandler | undefined;
  return (c, next) => (existsSync(root) ? (serve ??= serveStatic({ root }))(c, next) : next());
}
