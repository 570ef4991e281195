import { GeoLocation } from '@/core/location/GeoLocation';
import { settings } from '@/core/settings/accessors';
import { EventBus } from '@/core/state/EventBus';
import { session } from '@/core/state/session';

let lastCheckAt: number | undefined;

const isDue = () =>
  lastCheckAt === undefined ||
  Math.floor((Date.now() - lastCheckAt) / 60_000) > settings.locationFetchIntervalDuringNetwork;

/** Now and then, makes sure that the user is still where the organisation allows. Nobody waits for it. */
export function checkLocationIfDue() {
  if (!session.user || !isDue()) return;
  lastCheckAt = Date.now();
  GeoLocation.canAccessNearThisLocation().catch(({ errorCode }: { errorCode: number }) =>
    EventBus.fire('ajax:locationError', { errorCode }),
  );
}
