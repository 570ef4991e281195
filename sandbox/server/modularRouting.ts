import type { MiddlewareHandler } from 'hono';

import type { Records } from '../records/makeRecords';
import type { SandboxEnv } from './routeGroup';

const MODULAR = '/modular';

/** Some of the app's paths begin with a "/" of their own, so "//" reads as "/". */
export const sentPath = (request: Request) => new URL(request.url).pathname.replace(/\/{2,}/g, '/');

function matches(template: string, path: string) {
  try {
    return new RegExp(`^/${template.replace(/\{[\w-]+\}/g, '[\\w-]+')}$`, 'i').test(path);
  } catch {
    return false; // Tests put broken templates on the list.
  }
}

function isMoved(path: string, { modularApis, organisation }: Records) {
  const templates = modularApis[organisation.dbPointer]?.allowedApis ?? [];
  return templates.some((template) => matches(template, path));
}

/**
 * A moved path reaches its route without the prefix. Any other keeps it, and so finds only the routes
 * that are written with "/modular/" because they exist nowhere else.
 */
export function routedPath(request: Request, records: Records) {
  const path = sentPath(request);
  const inner = path.slice(MODULAR.length);
  return path.startsWith(`${MODULAR}/`) && isMoved(inner, records) ? inner : path;
}

/** An app that started offline doesn't know the list, so the main application answers a moved path too. */
export const checkModularRoute: MiddlewareHandler<SandboxEnv> = (c, next) => {
  if (isMoved(sentPath(c.req.raw), c.var.records))
    c.var.logged.note = 'This path has moved: it belongs under /modular/.';
  return next();
};
