import { edition } from '../edition';
import { jsonBody, refuse } from '../server/failures';
import { routeGroup } from '../server/routeGroup';

/** What the app's maker runs for all organisations. */
export const makerServices = routeGroup();

/** The organisation's web address is the sandbox's own, or any whose host begins with its db pointer. */
makerServices.post('/external/api/customer/getLogoConfig/', async (c) => {
  const { dbPointer, logo, logoConfig } = c.var.records.organisation;
  const asked = await jsonBody<{ url: string; dbPointer: string }>(c);
  const host = (asked.url ?? asked.dbPointer ?? refuse(400, 'Give an address or a db pointer.'))
    .replace(/^https?:\/\//i, '')
    .split('/')[0]!
    .toLowerCase();
  if (host !== new URL(c.req.url).host && host.split('.')[0] !== dbPointer.toLowerCase())
    refuse(404, 'No organisation has this address.');
  return c.json({ toplogo: logo, clientIdentifier: dbPointer, ...logoConfig });
});

// The app reads no answer from these two: what it sent stands in the request log.
makerServices.post('/logs/:tag', (c) => {
  if (c.req.header('Authorization') !== `Bearer ${edition.LOG_TOKEN}`) refuse(403, 'Unknown customer token.');
  return c.body(null, 204);
});
makerServices.get('/adoption', (c) => c.body(null, 204));
