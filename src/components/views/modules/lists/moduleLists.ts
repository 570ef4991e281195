import { PlaceholderViewKeys } from '@/components/skeletons/PlaceholderViewKeys';
import { DashboardWidgetKeys } from '@/core/tables/dashboardWidgetKeys';
import { texts } from '@/language/texts';
import { IllustrationNames } from '@/theme/IllustrationNames';

import type { CardListSettings } from './ModuleCardList';

/** What sets one of the lists that come whole, in a single answer, apart from the others. */
export interface ModuleListSettings extends CardListSettings {
  path: string;
  /** The field that puts the newest first. */
  orderedBy: 'completedOn' | 'missedOn' | 'publishDate';
  /** Whether the rows wait for the attendance of their live modules, or get it once they are shown. */
  attendance?: 'awaited' | 'afterwards';
}

export const COMPLETED_LIST: ModuleListSettings = {
  testID: 'completed-list',
  path: 'api/module/getCompletedModulesDetail',
  orderedBy: 'completedOn',
  attendance: 'awaited',
  placeholder: { widgetKey: PlaceholderViewKeys.COMPLETED_MODULES, numberOfItems: 8 },
  emptyText: () => texts().module.emptyView.completedModulesEmptyView,
  emptyDrawing: IllustrationNames.moduleCompletedVIEW,
  optionsOf: (module) => ({
    showDueInfo: false,
    toIncludeSkillName: true,
    fromCompletedModule: true,
    showUnEnrollButton: module.canShowUnenroll() && !module.isComplete,
  }),
};

export const MISSED_LIST: ModuleListSettings = {
  testID: 'missed-list',
  path: 'api/module/getMissedModulesDetail',
  orderedBy: 'missedOn',
  attendance: 'afterwards',
  placeholder: { widgetKey: DashboardWidgetKeys.TODO },
  emptyText: () => texts().module.emptyView.noMissedModulesText,
  emptyDrawing: IllustrationNames.moduleEmptyVIEW,
  optionsOf: () => ({ showDueInfo: false, toIncludeSkillName: true, fromCompletedModule: false }),
};

export const ENROLLED_LIST: ModuleListSettings = {
  testID: 'enrolled-list',
  path: 'api/module/getCompletedModulesDetail?getCompletedModules=false',
  orderedBy: 'publishDate',
  placeholder: { widgetKey: DashboardWidgetKeys.TODO },
  emptyText: () => texts().module.emptyView.noLearnerAnalyticsText,
  emptyDrawing: IllustrationNames.moduleEmptyVIEW,
  optionsOf: () => ({ showDueInfo: true, toIncludeSkillName: true, hideModuleInfo: true }),
};
