import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import type { Feature } from '@/navigation/slots';

const todoListing = () =>
  (require('./todo/MyTodoListingView') as typeof import('./todo/MyTodoListingView')).MyTodoListingView;
const completedList = () =>
  (require('./lists/CompletedModuleListView') as typeof import('./lists/CompletedModuleListView'))
    .CompletedModuleListView;

/** The learner's lists of modules, and the cards that they are made of. */
export const modules: Feature = {
  routes: {
    ModuleCertificateView: () =>
      (require('./certificate/ModuleCertificateView') as typeof import('./certificate/ModuleCertificateView'))
        .ModuleCertificateView,
    MaxedSingleWidgetView: () =>
      (require('./lists/MaxedSingleWidgetView') as typeof import('./lists/MaxedSingleWidgetView'))
        .MaxedSingleWidgetView,
  },
  tabs: {
    MyModulesTabTrigger: todoListing,
  },
  homeTabs: {
    ModuleTabItem: todoListing,
    CompletedModuleTabItem: completedList,
  },
  widgets: {
    customModulesCount: () =>
      (require('./custom/CustomModulesWidget') as typeof import('./custom/CustomModulesWidget'))
        .CustomModulesWidget,
  },
  fullScreenWidgets: {
    [MaxedSingleWidgetViewKeys.CUSTOM_MODULE_WIDGET]: () =>
      (require('./custom/CustomModulesGrid') as typeof import('./custom/CustomModulesGrid'))
        .CustomModulesGrid,
    [MaxedSingleWidgetViewKeys.TODO]: todoListing,
    [MaxedSingleWidgetViewKeys.COMPLETED_MODULES]: completedList,
    [MaxedSingleWidgetViewKeys.MISSED_MODULES]: () =>
      (require('./lists/MissedModuleListView') as typeof import('./lists/MissedModuleListView'))
        .MissedModuleListView,
    [MaxedSingleWidgetViewKeys.ENROLLED_MODULES]: () =>
      (require('./lists/EnrolledModuleListView') as typeof import('./lists/EnrolledModuleListView'))
        .EnrolledModuleListView,
  },
  pieces: {
    ExploreModuleListing: () =>
      (require('./explore/ExploreModuleListing') as typeof import('./explore/ExploreModuleListing'))
        .ExploreModuleListing,
    MyTodoListingView: todoListing,
    LiveModuleItem: () =>
      (require('./cards/LiveModuleItem') as typeof import('./cards/LiveModuleItem')).LiveModuleItem,
  },
};
