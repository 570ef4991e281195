import { ActivityTypes } from '@/core/tables/activityTypes';
import type { Feature } from '@/navigation/slots';

export const activities: Feature = {
  routes: {
    OfflineView: () =>
      (require('./offline/OfflineView') as typeof import('./offline/OfflineView')).OfflineView,
    RevampActivityView: () => (require('./ActivityView') as typeof import('./ActivityView')).ActivityView,
    ActivityThemesView: () =>
      (require('./ActivityThemesCompletionView') as typeof import('./ActivityThemesCompletionView'))
        .ActivityThemesCompletionView,
  },
  players: {
    [ActivityTypes.DIGITAL_WHITEBOARD]: () =>
      (
        require('./players/document/DocumentActivityView') as typeof import('./players/document/DocumentActivityView')
      ).DocumentActivityView,
    [ActivityTypes.INTERACTIVE]: () =>
      (
        require('./players/interactive/InteractiveActivityView') as typeof import('./players/interactive/InteractiveActivityView')
      ).InteractiveActivityView,
    [ActivityTypes.WEBLINK]: () =>
      (
        require('./players/webLink/WebLinkActivityView') as typeof import('./players/webLink/WebLinkActivityView')
      ).WebLinkActivityView,
  },
};
