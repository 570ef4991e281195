import type { Feature } from '@/navigation/slots';

/** Coachings: created and followed by a manager, received by a learner. */
export const coaching: Feature = {
  widgets: {
    coaching: () =>
      (require('./widgets/CoachingWidget') as typeof import('./widgets/CoachingWidget')).CoachingWidget,
    myReportees: () =>
      (require('./widgets/MyReporteesWidget') as typeof import('./widgets/MyReporteesWidget'))
        .MyReporteesWidget,
  },
  routes: {
    CoachingListView: () =>
      (require('./received/CoachingListView') as typeof import('./received/CoachingListView'))
        .CoachingListView,
    moduleSelectionScreen: () =>
      (require('./modules/ModuleSelectionScreen') as typeof import('./modules/ModuleSelectionScreen'))
        .ModuleSelectionScreen,
    ViewOrAddSelectedModulesView: () =>
      (
        require('./modules/PreviewOrAddSelectedModulesView') as typeof import('./modules/PreviewOrAddSelectedModulesView')
      ).PreviewOrAddSelectedModulesView,
    CoachingDetailsView: () =>
      (require('./received/CoachingDetailsView') as typeof import('./received/CoachingDetailsView'))
        .CoachingDetailsView,
    CoachingHistoryView: () =>
      (require('./history/CoachingHistoryView') as typeof import('./history/CoachingHistoryView'))
        .CoachingHistoryView,
    CoachingHistoryDetailedView: () =>
      (
        require('./history/CoachingHistoryDetailedView') as typeof import('./history/CoachingHistoryDetailedView')
      ).CoachingHistoryDetailedView,
    CoachingCreationView: () =>
      (require('./create/CoachingCreationView') as typeof import('./create/CoachingCreationView'))
        .CoachingCreationView,
    MetricsView: () => (require('./report/MetricsView') as typeof import('./report/MetricsView')).MetricsView,
  },
};
