import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import type { Feature } from '@/navigation/slots';

import { LiveModuleItem } from './cards/LiveModuleItem';
import { ModuleCertificateView } from './certificate/ModuleCertificateView';
import { CustomModulesGrid } from './custom/CustomModulesGrid';
import { CustomModulesWidget } from './custom/CustomModulesWidget';
import { ExploreModuleListing } from './explore/ExploreModuleListing';
import { CompletedModuleListView } from './lists/CompletedModuleListView';
import { EnrolledModuleListView } from './lists/EnrolledModuleListView';
import { MaxedSingleWidgetView } from './lists/MaxedSingleWidgetView';
import { MissedModuleListView } from './lists/MissedModuleListView';
import { MyTodoListingView } from './todo/MyTodoListingView';

const todoListing = () => MyTodoListingView;
const completedList = () => CompletedModuleListView;

/** The learner's lists of modules, and the cards that they are made of. */
export const modules: Feature = {
  routes: {
    ModuleCertificateView: () => ModuleCertificateView,
    MaxedSingleWidgetView: () => MaxedSingleWidgetView,
  },
  tabs: {
    MyModulesTabTrigger: todoListing,
  },
  homeTabs: {
    ModuleTabItem: todoListing,
    CompletedModuleTabItem: completedList,
  },
  widgets: {
    customModulesCount: () => CustomModulesWidget,
  },
  fullScreenWidgets: {
    [MaxedSingleWidgetViewKeys.CUSTOM_MODULE_WIDGET]: () => CustomModulesGrid,
    [MaxedSingleWidgetViewKeys.TODO]: todoListing,
    [MaxedSingleWidgetViewKeys.COMPLETED_MODULES]: completedList,
    [MaxedSingleWidgetViewKeys.MISSED_MODULES]: () => MissedModuleListView,
    [MaxedSingleWidgetViewKeys.ENROLLED_MODULES]: () => EnrolledModuleListView,
  },
  pieces: {
    ExploreModuleListing: () => ExploreModuleListing,
    MyTodoListingView: todoListing,
    LiveModuleItem: () => LiveModuleItem,
  },
};
