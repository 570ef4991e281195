import { RouteNames } from './routeNames';

/** The top tabs that a pupil's home has in place of the dashboard, in the order in which they stand. */
export const HOME_TABS = [
  RouteNames.SKILL_TAB_ITEM,
  RouteNames.FREE_SKILL_TAB_ITEM,
  RouteNames.PAID_SKILL_TAB_ITEM,
  RouteNames.MODULE_TAB_ITEM,
  RouteNames.EXPLORE_TAB_ITEM,
  RouteNames.COMPLETED_SKILL_TAB_ITEM,
  RouteNames.COMPLETED_MODULE_TAB_ITEM,
  RouteNames.LIVE_MODULE_TAB_ITEM,
] as const;

export type HomeTabName = (typeof HOME_TABS)[number];
