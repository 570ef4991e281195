import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import type { Feature } from '@/navigation/slots';

import { JourneyDetailsView } from './JourneyDetailsView';
import { JourneyView } from './JourneyView';
import { AdaptiveJourneyMoreSkillsInfoView } from './adaptive/AdaptiveJourneyMoreSkillsInfoView';
import { AdaptiveSkillJourneyFullScreenView } from './adaptive/AdaptiveSkillJourneyFullScreenView';
import { SelfEnrollableJourneyElements } from './catalogue/SelfEnrollableJourneyElements';
import { SelfEnrollableJourneysListView } from './catalogue/SelfEnrollableJourneysListView';
import { JourneyGridScreen } from './lists/JourneyGridScreen';
import { JourneyTabView, JourneyWidgetView } from './lists/JourneyTabView';
import { JourneyWidget } from './lists/JourneyWidget';
import { JourneyCompletionPointsModal } from './path/JourneyCompletionPointsModal';
import { JourneyScorecardWebView } from './standard/JourneyScorecardWebView';

export const journeys: Feature = {
  routes: {
    JourneyTabView: () => JourneyTabView,
    JourneyWidgetView: () => JourneyWidgetView,
    JourneyDetailsView: () => JourneyDetailsView,
    JourneyScorecardWebView: () => JourneyScorecardWebView,
    JourneyView: () => JourneyView,
    SelfEnrolableJourneysListView: () => SelfEnrollableJourneysListView,
    SelfEnrolableJourneyElements: () => SelfEnrollableJourneyElements,
    SkillJourneyFullscreenView: () => AdaptiveSkillJourneyFullScreenView,
    AdaptiveJourneyMoreSkillsInfoView: () => AdaptiveJourneyMoreSkillsInfoView,
  },
  fullScreenWidgets: {
    [MaxedSingleWidgetViewKeys.JOURNEY]: () => JourneyGridScreen,
  },
  widgets: {
    journey: () => JourneyWidget,
  },
  pieces: {
    JourneyCompletionPointsModal: () => JourneyCompletionPointsModal,
  },
};
