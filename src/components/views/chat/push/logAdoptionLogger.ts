import { emptyFn } from '@/core/base/emptyFn';
import type { AdoptionAction, AdoptionRecord } from '@/core/services';
import { buildSettings } from '@/core/state/buildSettings';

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
  fetch(`${buildSettings.ADOPTION_TRACKING_URL}?${query}`, { cache: 'no-store' }).catch(emptyFn);
}

/** The same for a nudge's notification. */
export function logNudge({ eventData }: RoutingData, event: AdoptionAction) {
  const record = getEventData(eventData);
  if (record) logAdoptionLogger(record as AdoptionRecord, event);
}
