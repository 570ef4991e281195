import { OWN_ADDRESS } from '../server/ownAddress';
import { routeGroup } from '../server/routeGroup';

export const liveEvents = routeGroup();

liveEvents.get('/api/module/getLiveEventsUrl', (c) => c.json({ url: `${OWN_ADDRESS}/pages/live-events/` }));
