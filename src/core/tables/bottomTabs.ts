import { RouteNames } from './routeNames';

/** The bottom tabs, in the order in which the bar offers them. */
export const BOTTOM_TABS = [
  RouteNames.HOME_TAB_TRIGGER,
  RouteNames.LEADERBOARD_TAB_TRIGGER,
  RouteNames.BUZZ_TAB_TRIGGER,
  RouteNames.MULTI_TYPE_BUZZ_TAB_TRIGGER,
  RouteNames.TEAMS_TAB_TRIGGER,
  RouteNames.CHAT_TAB_TRIGGER,
  RouteNames.MY_MODULES_TAB_TRIGGER,
] as const;

export type BottomTabName = (typeof BOTTOM_TABS)[number];
