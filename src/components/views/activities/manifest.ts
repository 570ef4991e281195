import { ActivityTypes } from '@/core/tables/activityTypes';
import type { Feature } from '@/navigation/slots';

import { ActivityThemesCompletionView } from './ActivityThemesCompletionView';
import { ActivityView } from './ActivityView';
import { OfflineView } from './offline/OfflineView';
import { takeBackCompletion } from './offline/takeBackCompletion';
import { DocumentActivityView } from './players/document/DocumentActivityView';
import { InteractiveActivityView } from './players/interactive/InteractiveActivityView';
import { WebLinkActivityView } from './players/webLink/WebLinkActivityView';

export const activities: Feature = {
  routes: {
    OfflineView: () => OfflineView,
    RevampActivityView: () => ActivityView,
    ActivityThemesView: () => ActivityThemesCompletionView,
  },
  players: {
    [ActivityTypes.DIGITAL_WHITEBOARD]: () => DocumentActivityView,
    [ActivityTypes.INTERACTIVE]: () => InteractiveActivityView,
    [ActivityTypes.WEBLINK]: () => WebLinkActivityView,
  },
  services: { takeBackCompletion: (activityId) => takeBackCompletion(activityId) },
};
