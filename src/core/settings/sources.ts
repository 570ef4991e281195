import { isObject, type JsonObject, parseJson } from '@/core/base/json';
import { session } from '@/core/state/session';
import { ApplicationSettingIds as Ids, type ApplicationSettingId } from '@/core/tables/applicationSettingIds';

import type { ClientEntitlements, SkillScoreConfiguration } from './settingTypes';

// The one cache of all that is worked out from the user's settings. Readers share its values and never change them.
const cache = new Map<unknown, unknown>();

/** To be called as soon as another user has become the signed-in one. */
export const resetApplicationSettings = () => cache.clear();

/** Works a value out once for the signed-in user; before sign-in, every time. */
export function oncePerUser<T>(key: unknown, workOut: () => T): T {
  if (!session.user) return workOut();
  if (!cache.has(key)) cache.set(key, workOut());
  return cache.get(key) as T;
}

/** The JSON value of a setting; nothing when it is missing, null or unreadable. */
export const parsedSetting = (id: ApplicationSettingId): unknown =>
  oncePerUser(id, () => parseJson(session.user?.getSettingValue(id), undefined));

export function settingObject<T extends object = JsonObject>(id: ApplicationSettingId) {
  const value = parsedSetting(id);
  return isObject(value) ? (value as Readonly<T>) : undefined;
}

const clientEntitlements = () => settingObject<ClientEntitlements>(Ids.CLIENT_ENTITLEMENTS);

export const sources = {
  appEntitlements: () => clientEntitlements()?.appEntitlements || undefined,
  webEntitlements: () => clientEntitlements()?.webEntitlements || undefined,
  moduleConfiguration: () => settingObject(Ids.MODULES_CONFIGURATION),
  landingPageWidgetConfiguration: () => settingObject(Ids.LANDING_PAGE_WIDGET_CONFIGURATION),
  peopleEvaluationConfiguration: () => settingObject(Ids.SYSTEM_CONFIGURATION),
  skillScoreConfiguration: () => settingObject<SkillScoreConfiguration>(Ids.SKILL_SCORE_CONFIGURATION),
  systemConfiguration: () => settingObject(Ids.SYSTEM_CONFIGURATION),
  securitySettings: () => settingObject(Ids.SECURITY_SETTINGS),
  webhooksSettings: () => settingObject(Ids.WEBHOOKS_SETTING),
  leaderboardConfiguration: () => settingObject(Ids.LEADERBOARD_CONFIGURATION),
};

const isPresent = (source: () => unknown) => () => source() !== undefined;

export const availability = {
  isAppEntitlementsAvailable: isPresent(sources.appEntitlements),
  isWebEntitlementsAvailable: isPresent(sources.webEntitlements),
  isModuleConfigurationAvailable: isPresent(sources.moduleConfiguration),
  isLandingPageWidgetConfigurationAvailable: isPresent(sources.landingPageWidgetConfiguration),
  isSkillScoreConfigurationAvailable: isPresent(sources.skillScoreConfiguration),
  isSystemConfigurationAvailable: isPresent(sources.systemConfiguration),
};
