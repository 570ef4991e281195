import { type DashboardWidgetKey, DashboardWidgetKeys } from '@/core/tables/dashboardWidgetKeys';

import { slots } from './slots';

const { CUSTOM_MODULES } = DashboardWidgetKeys;

const slotOf = (key: string) =>
  slots.widgets[key.startsWith(CUSTOM_MODULES) ? CUSTOM_MODULES : (key as DashboardWidgetKey)];

/** The widget for a key of the organisation's dashboard, which may hold keys that the app doesn't know. */
export const widgetOf = (key: string) => slotOf(key)?.();

/** It loads nothing. */
export const hasWidget = (key: string) => slotOf(key) !== undefined;
