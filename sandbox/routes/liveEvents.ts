import { edition } from '../edition';
import { OWN_ADDRESS } from '../server/ownAddress';
import { routeGroup } from '../server/routeGroup';

export const liveEvents = routeGroup();

/** An event's path belongs after the site's encoded slash. */
liveEvents.get('/api/module/getLiveEventsUrl', (c) =>
  c.json({
    url: `${OWN_ADDRESS}/pages/live-events/?target=https%3a%2f%2f${edition.LIVE_EVENTS_HOST}%2f&source=app`,
  }),
);
