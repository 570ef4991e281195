import { serveStatic } from '@hono/node-server/serve-static';
import type { MiddlewareHandler } from 'hono';
import { existsSync } from 'node:fs';

/** The files of a folder that may not exist yet: the web app is served only once it has been built. */
export function serveFiles(root: string): MiddlewareHandler {
  let serve: MiddlewareHandler | undefined;
  return (c, next) => (existsSync(root) ? (serve ??= serveStatic({ root }))(c, next) : next());
}

/** The app's fonts, for the pages that it embeds. */
export const serveFonts = serveStatic({
  root: 'node_modules/@expo-google-fonts/nunito-sans',
  rewriteRequestPath: (path) => path.slice('/fonts'.length),
});
