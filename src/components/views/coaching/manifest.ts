import type { Feature } from '@/navigation/slots';

import { CoachingCreationView } from './create/CoachingCreationView';
import { CoachingHistoryDetailedView } from './history/CoachingHistoryDetailedView';
import { CoachingHistoryView } from './history/CoachingHistoryView';
import { ModuleSelectionScreen } from './modules/ModuleSelectionScreen';
import { PreviewOrAddSelectedModulesView } from './modules/PreviewOrAddSelectedModulesView';
import { CoachingDetailsView } from './received/CoachingDetailsView';
import { CoachingListView } from './received/CoachingListView';
import { MetricsView } from './report/MetricsView';
import { CoachingWidget } from './widgets/CoachingWidget';
import { MyReporteesWidget } from './widgets/MyReporteesWidget';

/** Coachings: created and followed by a manager, received by a learner. */
export const coaching: Feature = {
  widgets: {
    coaching: () => CoachingWidget,
    myReportees: () => MyReporteesWidget,
  },
  routes: {
    CoachingListView: () => CoachingListView,
    moduleSelectionScreen: () => ModuleSelectionScreen,
    ViewOrAddSelectedModulesView: () => PreviewOrAddSelectedModulesView,
    CoachingDetailsView: () => CoachingDetailsView,
    CoachingHistoryView: () => CoachingHistoryView,
    CoachingHistoryDetailedView: () => CoachingHistoryDetailedView,
    CoachingCreationView: () => CoachingCreationView,
    MetricsView: () => MetricsView,
  },
};
