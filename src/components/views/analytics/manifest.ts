import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import type { Feature } from '@/navigation/slots';

/** How a manager's people learn. */
export const analytics: Feature = {
  routes: {
    MyPeopleAnalyticsView: () =>
      (require('./people/MyPeopleAnalyticsView') as typeof import('./people/MyPeopleAnalyticsView'))
        .MyPeopleAnalyticsView,
    JourneyAnalyticsView: () =>
      (require('./journeys/JourneyAnalyticsView') as typeof import('./journeys/JourneyAnalyticsView'))
        .JourneyAnalyticsView,
    JourneyAnalyticsLearnerProgressView: () =>
      (
        require('./journeys/JourneyAnalyticsLearnerProgressView') as typeof import('./journeys/JourneyAnalyticsLearnerProgressView')
      ).JourneyAnalyticsLearnerProgressView,
    MyReporteesView: () =>
      (require('./myReportees/MyReporteesView') as typeof import('./myReportees/MyReporteesView'))
        .MyReporteesView,
    MyRrporteeWebView: () =>
      (require('./reportPage/MyReporteeWebView') as typeof import('./reportPage/MyReporteeWebView'))
        .MyReporteeWebView,
    ReporteeAnalyticsView: () =>
      (require('./reportees/ReporteeDrillDownView') as typeof import('./reportees/ReporteeDrillDownView'))
        .ReporteeDrillDownView,
    ReporteeAverageCompletionView: () =>
      (
        require('./completion/ReporteeAverageCompletionView') as typeof import('./completion/ReporteeAverageCompletionView')
      ).ReporteeAverageCompletionView,
    ReporteeModuleLearnersView: () =>
      (
        require('./learners/ReporteesModuleViseDetailView') as typeof import('./learners/ReporteesModuleViseDetailView')
      ).ReporteesModuleViseDetailView,
    ReporteeParticipationView: () =>
      (
        require('./participation/ReporteeParticipationViseDetailView') as typeof import('./participation/ReporteeParticipationViseDetailView')
      ).ReporteeParticipationViseDetailView,
    ReporteeModuleDetailsView: () =>
      (
        require('./userModules/UserModuleAnalyticsView') as typeof import('./userModules/UserModuleAnalyticsView')
      ).UserModuleAnalyticsView,
  },
  fullScreenWidgets: {
    [MaxedSingleWidgetViewKeys.LEARNER_ANALYTICS]: () =>
      (
        require('./userModules/UserModuleAnalyticsView') as typeof import('./userModules/UserModuleAnalyticsView')
      ).UserModuleAnalyticsView,
  },
};
