import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import type { Feature } from '@/navigation/slots';

export const journeys: Feature = {
  routes: {
    JourneyTabView: () =>
      (require('./lists/JourneyTabView') as typeof import('./lists/JourneyTabView')).JourneyTabView,
    JourneyWidgetView: () =>
      (require('./lists/JourneyTabView') as typeof import('./lists/JourneyTabView')).JourneyWidgetView,
    JourneyDetailsView: () =>
      (require('./JourneyDetailsView') as typeof import('./JourneyDetailsView')).JourneyDetailsView,
    JourneyScorecardWebView: () =>
      (require('./standard/JourneyScorecardWebView') as typeof import('./standard/JourneyScorecardWebView'))
        .JourneyScorecardWebView,
    JourneyView: () => (require('./JourneyView') as typeof import('./JourneyView')).JourneyView,
    SelfEnrolableJourneysListView: () =>
      (
        require('./catalogue/SelfEnrollableJourneysListView') as typeof import('./catalogue/SelfEnrollableJourneysListView')
      ).SelfEnrollableJourneysListView,
    SelfEnrolableJourneyElements: () =>
      (
        require('./catalogue/SelfEnrollableJourneyElements') as typeof import('./catalogue/SelfEnrollableJourneyElements')
      ).SelfEnrollableJourneyElements,
    SkillJourneyFullscreenView: () =>
      (
        require('./adaptive/AdaptiveSkillJourneyFullScreenView') as typeof import('./adaptive/AdaptiveSkillJourneyFullScreenView')
      ).AdaptiveSkillJourneyFullScreenView,
    AdaptiveJourneyMoreSkillsInfoView: () =>
      (
        require('./adaptive/AdaptiveJourneyMoreSkillsInfoView') as typeof import('./adaptive/AdaptiveJourneyMoreSkillsInfoView')
      ).AdaptiveJourneyMoreSkillsInfoView,
  },
  fullScreenWidgets: {
    [MaxedSingleWidgetViewKeys.JOURNEY]: () =>
      (require('./lists/JourneyGridScreen') as typeof import('./lists/JourneyGridScreen')).JourneyGridScreen,
  },
  widgets: {
    journey: () => (require('./lists/JourneyWidget') as typeof import('./lists/JourneyWidget')).JourneyWidget,
  },
  pieces: {
    JourneyCompletionPointsModal: () =>
      (require('./path/JourneyCompletionPointsModal') as typeof import('./path/JourneyCompletionPointsModal'))
        .JourneyCompletionPointsModal,
  },
};
