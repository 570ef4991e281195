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
  // The user stays after a log-out, the token doesn't: their geofence is none of the next person's concern.
  const { user, accessToken } = session;
  if (!user || !accessToken || !isDue()) return;
  lastCheckAt = Date.now();
  GeoLocation.canAccessNearThisLocation().catch(({ errorCode }: { errorCode: number }) => {
    if (session.user === user) EventBus.fire('ajax:locationError', { errorCode });
  });
}
