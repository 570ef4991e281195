import { RouteNames } from './routeNames';

// By these a screen that stands in several places tells where it is.

export const UserScreenTabs = {
  MYJOURNEY: RouteNames.HOME_TAB_TRIGGER,
  LEADERBOARD: RouteNames.LEADERBOARD_TAB_TRIGGER,
  BUZZ: RouteNames.BUZZ_TAB_TRIGGER,
  TEAM: RouteNames.TEAMS_TAB_TRIGGER,
  CHAT: RouteNames.CHAT_TAB_TRIGGER,
  MULTIPLEBUZZ: RouteNames.MULTI_TYPE_BUZZ_TAB_TRIGGER,
} as const;

export const MyJourneyTabs = {
  SKILLS: RouteNames.SKILL_TAB_ITEM,
  TODO: RouteNames.MODULE_TAB_ITEM,
  EXPLORE: RouteNames.EXPLORE_TAB_ITEM,
  LIVE: RouteNames.LIVE_MODULE_TAB_ITEM,
  COMPLETED: RouteNames.COMPLETED_MODULE_TAB_ITEM,
  COURSES: 'CourseTabItem',
} as const;

export const SkillScreenTabs = {
  INFO: 'InfoTabItem',
  BUZZ: 'BuzzTabItem',
  EXPLORE: 'ExploreTabItem',
} as const;
