import { AppConfig } from '@/core/AppConfig';
import { setMicroServiceApis } from '@/core/config/microServices';
import { fetchModularMonolithConfig } from '@/core/config/modularRouting';
import { GeoLocation } from '@/core/location/GeoLocation';
import { OfflineStore } from '@/core/OfflineStore';
import type { AuthResponse } from '@/core/user/AuthResponse';
import { applyUserLanguage, resumeUserLanguage } from '@/language/changeLanguage';
import { SkillsCache } from '@/models/skill/skillsCache';

import { storedAuthResponse, storedAuthUrl, storeSession } from './storedSession';

function takeOver(answer: AuthResponse) {
  AppConfig.storeUserToken(answer.accessToken);
  const user = AppConfig.createAuthenticatedUserFromServerResponse(answer);
  // Here and not at log-out: a session can also end without one.
  SkillsCache.clearCache();
  setMicroServiceApis(answer.msvcConfig);
  OfflineStore.setOfflineEnabled(user.allowOffline());
  return user;
}

/** Turns an accepted sign-in into a running session. Rejects when the organisation's geofence refuses. */
export async function startSession(answer: AuthResponse) {
  const user = takeOver(answer);
  // Stored first: a change of text direction restarts the app, which then signs in by itself.
  await storeSession(answer);
  await fetchModularMonolithConfig();
  await applyUserLanguage(answer);
  OfflineStore.syncAnalytics(user);
  await GeoLocation.canAccessNearThisLocation();
  return user;
}

/** The last session, without asking any server; none when it was left, or its user may not work offline. */
export async function resumeStoredSession() {
  const [addresses, answer] = await Promise.all([storedAuthUrl(), storedAuthResponse()]);
  if (!addresses || !answer) return undefined;
  AppConfig.setApiUrl(addresses);
  const user = takeOver(answer);
  await resumeUserLanguage(answer);
  return user.allowOffline() ? user : undefined;
}
