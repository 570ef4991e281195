import { isObject, type JsonObject } from '@/core/base/json';
import { isTabAvailable } from '@/core/settings/derivedSettings';
import { sources } from '@/core/settings/sources';
import { texts } from '@/language/texts';

const { appEntitlements } = sources;

const isOn = (key: string) => appEntitlements()?.[key] === true;

/**
 * `ApplicationConfiguration` has switches of the same names, with defaults of their own.
 * Here a switch that the organisation hasn't set is off.
 */
export const entitlements = {
  appEntitlements,
  isAppEntitlementsAvailable: () => !!appEntitlements(),

  isChatAvailable: () => isOn('chatEnabled'),
  isTeamsAvailable: () => !appEntitlements() || isOn('teamsEnabled'),
  isBuzzAvailable: () => isOn('buzzEnabled'),
  isExploreAvailable: () => isOn('exploreEnabled'),
  isLiveNowAvailable: () => isOn('liveNowEnabled'),
  isIntercomAvailable: () => isOn('intercomEnabled'),
  isTrendingModulesAvailable: () => isOn('trendingModulesEnabled'),
  isSkillLevelEnrollmentAvailable: () => isOn('skillLevelEnrollmentEnabled'),
  isNativeLiveView: () => isOn('nativeLiveView'),
  isTabAvailable,

  getTabBarConfig(key: string): JsonObject & { tabName?: string } {
    const config = appEntitlements()?.[key];
    return isObject(config) ? config : {};
  },

  getLiveNowTitle: () => appEntitlements()?.liveNowTitle || texts().drawer.liveNowTitle,

  /** The course partners whose modules can only be used on a desktop. */
  getIgnoredMoocTypes: () =>
    String(appEntitlements()?.ignoredModuleTypes ?? '')
      .split(',')
      .map((piece) => parseInt(piece, 10))
      .filter(Number.isInteger),
};
