import { serveStatic } from '@hono/node-server/serve-static';

import { routeGroup } from '../server/routeGroup';

/** The app asks for a picture's poster or thumbnail by a suffix. Here one file serves for all three. */
export const covers = routeGroup();

covers.get(
  '/img/*',
  serveStatic({
    root: 'sandbox/assets',
    rewriteRequestPath: (path) => path.replace(/(_Poster_Mobile|_th)(?=\.png$)/, ''),
  }),
);
