import { session } from '@/core/state/session';
import { RouteNames } from '@/core/tables/routeNames';

import { editions } from './editions';
import { entitlements } from './entitlements';

/** The tabs in their order. Without entitlements nothing is held back. */
function allowed<Tab extends string>(tabs: Record<Tab, unknown>): Tab[] {
  const names = Object.keys(tabs) as Tab[];
  return entitlements.isAppEntitlementsAvailable() ? names.filter((name) => tabs[name]) : names;
}

/** The bottom tabs that the user may see. */
export function getUserScreenTabs() {
  if (session.user?.isK12Segment()) return [RouteNames.HOME_TAB_TRIGGER, RouteNames.BUZZ_TAB_TRIGGER];
  const switches = entitlements.appEntitlements();
  return allowed({
    [RouteNames.HOME_TAB_TRIGGER]: true,
    [RouteNames.LEADERBOARD_TAB_TRIGGER]: switches?.leaderboardEnabled,
    [RouteNames.BUZZ_TAB_TRIGGER]: switches?.buzzEnabled,
    [RouteNames.TEAMS_TAB_TRIGGER]: entitlements.isTeamsAvailable() && !editions.isTiposavDealership(),
    [RouteNames.JOURNEY_TAB_TRIGGER]: switches?.adaptiveJourneyEnabled,
    [RouteNames.CHAT_TAB_TRIGGER]: entitlements.isChatAvailable(),
    [RouteNames.MY_MODULES_TAB_TRIGGER]: switches?.myModulesTabEnabled,
    [RouteNames.MULTI_TYPE_BUZZ_TAB_TRIGGER]: switches?.multiTypeBuzzEnabled,
  });
}

/** The tabs of the learner's own area by the entitlements alone. Screens use `myJourneyTabs` of `ApplicationConfiguration`. */
export function getMyJourneyTabs(): string[] {
  if (session.user?.isK12Segment()) return ['CourseTabItem', RouteNames.LIVE_MODULE_TAB_ITEM];
  const switches = entitlements.appEntitlements();
  return allowed({
    [RouteNames.SKILL_TAB_ITEM]: entitlements.isTabAvailable('mySkillEnabled'),
    [RouteNames.FREE_SKILL_TAB_ITEM]: switches?.freeSkillEnabled,
    [RouteNames.PAID_SKILL_TAB_ITEM]: switches?.paidSkillEnabled,
    [RouteNames.COMPLETED_SKILL_TAB_ITEM]: switches?.completedSkillEnabled,
    [RouteNames.MODULE_TAB_ITEM]: entitlements.isTabAvailable('myModuleEnabled'),
    [RouteNames.COMPLETED_MODULE_TAB_ITEM]: entitlements.isTabAvailable('myCompletedModuleEnabled'),
    [RouteNames.EXPLORE_TAB_ITEM]: switches?.exploreEnabled,
    [RouteNames.LIVE_MODULE_TAB_ITEM]: entitlements.isLiveNowAvailable(),
  });
}
