import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import type { Feature } from '@/navigation/slots';

import { ReporteeAverageCompletionView } from './completion/ReporteeAverageCompletionView';
import { JourneyAnalyticsLearnerProgressView } from './journeys/JourneyAnalyticsLearnerProgressView';
import { JourneyAnalyticsView } from './journeys/JourneyAnalyticsView';
import { ReporteesModuleViseDetailView } from './learners/ReporteesModuleViseDetailView';
import { MyReporteesView } from './myReportees/MyReporteesView';
import { ReporteeParticipationViseDetailView } from './participation/ReporteeParticipationViseDetailView';
import { MyPeopleAnalyticsView } from './people/MyPeopleAnalyticsView';
import { MyReporteeWebView } from './reportPage/MyReporteeWebView';
import { ReporteeDrillDownView } from './reportees/ReporteeDrillDownView';
import { UserModuleAnalyticsView } from './userModules/UserModuleAnalyticsView';

/** How a manager's people learn. */
export const analytics: Feature = {
  routes: {
    MyPeopleAnalyticsView: () => MyPeopleAnalyticsView,
    JourneyAnalyticsView: () => JourneyAnalyticsView,
    JourneyAnalyticsLearnerProgressView: () => JourneyAnalyticsLearnerProgressView,
    MyReporteesView: () => MyReporteesView,
    MyRrporteeWebView: () => MyReporteeWebView,
    ReporteeAnalyticsView: () => ReporteeDrillDownView,
    ReporteeAverageCompletionView: () => ReporteeAverageCompletionView,
    ReporteeModuleLearnersView: () => ReporteesModuleViseDetailView,
    ReporteeParticipationView: () => ReporteeParticipationViseDetailView,
    ReporteeModuleDetailsView: () => UserModuleAnalyticsView,
  },
  fullScreenWidgets: {
    [MaxedSingleWidgetViewKeys.LEARNER_ANALYTICS]: () => UserModuleAnalyticsView,
  },
};
