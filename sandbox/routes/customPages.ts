import { serveStatic } from '@hono/node-server/serve-static';

import { download } from '../server/download';
import { refuse } from '../server/failures';
import { routeGroup } from '../server/routeGroup';

const SIGNATURE = 'q1+Zk/8=';

/** What the organisation's custom page leads to. All of it is fetched without a token. */
export const customPages = routeGroup();

/** The signature arrives changed if its address was encoded a second time. */
customPages.get('/reports/:file{cpd-report\\.xlsx|first-two-minutes\\.pdf}', (c) =>
  c.req.query('signature') === SIGNATURE
    ? download(c, c.req.param('file'))
    : refuse(403, 'The signature is wrong.'),
);

/** A file whose address doesn't tell what it is. */
customPages.get('/getfile', (c) => download(c, 'first-two-minutes.pdf'));

customPages.get(
  '/pages/tovrin-videoplayer-web/index.html/',
  serveStatic({ path: 'sandbox/files/replay.html' }),
);
