import type { Navigator } from '@/core/navigateTo';
import { navigateToModuleDetailsView } from '@/models/module/ModuleNavigation';

import type { DayEntry } from './calendarDays';

/** The calendar knows when a module is, and little else: its details are asked for. */
export function openCalendarModule({ record }: DayEntry, navigation: Navigator) {
  const { moduleId, moduleType, moduleName } = record;
  navigateToModuleDetailsView({
    moduleData: { moduleId, moduleType, moduleName: moduleName ?? '' },
    navigationProps: navigation,
    mustLoad: true,
  });
}
