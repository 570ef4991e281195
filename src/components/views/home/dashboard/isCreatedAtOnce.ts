import { DashboardWidgetKeys as Keys } from '@/core/tables/dashboardWidgetKeys';

import type { DashboardEntry } from './getDashboardWidgets';

/** Most widgets wait until they have been seen, and their requests with them. */
export function isCreatedAtOnce({ widgetKey, customTodoSkills }: DashboardEntry) {
  // "Live now" has no height until a class runs: a skeleton for it would only make the page jump.
  if (widgetKey === Keys.BANNER || widgetKey === Keys.LIVE_NOW) return true;
  return (widgetKey === Keys.TODO || widgetKey === Keys.CUSTOM_TODO) && !!customTodoSkills?.length;
}
