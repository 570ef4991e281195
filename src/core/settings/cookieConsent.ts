import { parseObject } from '@/core/base/json';
import { ApplicationSettingIds } from '@/core/tables/applicationSettingIds';
import type { ApplicationSetting } from '@/core/user/AuthResponse';

import type { ClientEntitlements } from './settingTypes';

/** Consent is asked before the user exists, so these read the sign-in answer's own list: records or JSON texts. */
type SettingList = readonly (ApplicationSetting | string)[] | null;

export const isCookieConsentEnabled = (settings?: SettingList) =>
  Boolean(entitlementsIn(settings)?.isCookieConsentEnabled);

export const cookieConsentDomainId = (settings?: SettingList) =>
  entitlementsIn(settings)?.cookieConsentDomainId || '';

function entitlementsIn(settings?: SettingList) {
  const entry = settings
    ?.map((setting) => (typeof setting === 'string' ? parseObject<ApplicationSetting>(setting) : setting))
    .find((setting) => setting?.settingId === ApplicationSettingIds.CLIENT_ENTITLEMENTS);
  return parseObject<ClientEntitlements>(entry?.settingValue)?.appEntitlements;
}
