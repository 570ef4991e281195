/*
 * Offers an update and lets it be downloaded, both steered by records.update. Its kind decides
 * between no content, a 503 and a manifest whose address leads to the bundle route.
 */
import { stream } from 'hono/streaming';

import { refuse } from '../server/failures';
import { OWN_ADDRESS } from '../server/ownAddress';
import { routeGroup } from '../server/routeGroup';

const PIECES = 10;
const PIECE = new Uint8Array(16 * 1024);

/** The over-the-air update service, as far as the browser needs one: its bundle is nothing but bytes. */
export const updates = routeGroup();

updates.get('/updates/manifest', (c) => {
  const { kind, label } = c.var.records.update;
  if (kind === 'none') return c.body(null, 204);
  if (kind === 'failing') refuse(503, 'The update service is not available.');
  return c.json({
    metadata: { label, mandatory: String(kind === 'mandatory') },
    launchAsset: { url: `${OWN_ADDRESS}/updates/bundle` },
  });
});

updates.get('/updates/bundle', (c) => {
  const { kind, downloadMs } = c.var.records.update;
  if (kind !== 'optional' && kind !== 'mandatory') refuse(503, 'The update is not available.');
  c.header('Content-Type', 'application/octet-stream');
  // Ten pieces of 16,384 bytes make 163,840. The length has to equal what the loop writes.
  c.header('Content-Length', String(PIECES * PIECE.length));
  return stream(c, async (body) => {
    for (let sent = 0; sent < PIECES; sent++) {
      // The pauses spread the download over downloadMs: 2000 gives 200 ms before each piece.
      await body.sleep(downloadMs / PIECES);
      await body.write(PIECE);
    }
  });
});
