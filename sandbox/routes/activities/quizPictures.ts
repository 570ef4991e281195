import type { Context } from 'hono';

import { pngOf } from '../../documents/pngOf';
import { drawGauge, FULL_SCALE } from '../../quizzes/drawGauge';
import { refuse } from '../../server/failures';
import { routeGroup } from '../../server/routeGroup';

/** Fetched without a token: these are the addresses of pictures. */
export const quizPictures = routeGroup();

/** Kept, because a hundred questions share a few readings. */
const drawn: ReturnType<typeof pngOf>[] = [];

function picture(c: Context, path: string) {
  const tenths = Number(/^quiz\/gauges\/(\d+)\.png$/.exec(path)?.[1]);
  if (!(tenths <= FULL_SCALE)) refuse(404, 'No such file.');
  return c.body((drawn[tenths] ??= pngOf(drawGauge(tenths))), 200, {
    'Content-Type': 'image/png',
    'Cache-Control': 'max-age=3600',
  });
}

quizPictures.get('/quiz/gauges/:file', (c) => picture(c, c.req.path.slice(1)));
quizPictures.get('/api/account/getFile/:path{.+}', (c) =>
  picture(c, Buffer.from(c.req.param('path'), 'base64').toString()),
);
