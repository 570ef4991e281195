import { emptyFn } from '@/core/base/emptyFn';
import { downloadFile } from '@/core/files/downloadFile';
import type { AdoptionAction, AdoptionRecord } from '@/core/services';
import { buildSettings } from '@/core/state/buildSettings';
import { files } from '@/platform/files/files';

import { getEventData, type RoutingData } from './RoutingData';

/** Counts what became of a nudge, by fetching a picture of one pixel. */
export function logAdoptionLogger(record: AdoptionRecord, event: AdoptionAction) {
  const { viewSource, nudgeId, region, userId, dbPointer, identifier } = record;
  const values = [
    ['app-name', 'adoption'],
    ['view-source', viewSource],
    ['event', event],
    ['db-pointer', dbPointer],
    ['user-id', userId],
    ['entity-id', nudgeId],
    ['region', region],
    ...(identifier ? [['identifier', identifier]] : []),
  ];
  const query = values.map(([name, value]) => `${name}=${value ?? ''}`).join('&');
  // A download always asks the server. `fetch` may find the picture in the phone's cache, and then nobody counts.
  const url = `${buildSettings.ADOPTION_TRACKING_URL}?${query}`;
  downloadFile(url, `${files.cacheFolder()}/nudge.gif`).catch(emptyFn);
}

/** The same for a nudge's notification. */
export function logNudge({ eventData }: RoutingData, event: AdoptionAction) {
  const record = getEventData(eventData);
  if (record) logAdoptionLogger(record as AdoptionRecord, event);
}
