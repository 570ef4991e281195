import type { JsonObject } from '@/core/base/json';
import { currentDbPointer, session, type SkillScore } from '@/core/state/session';

/** What screens may read and write of the session. */
export const sessionValues = {
  getAppUser: () => session.user,

  retrieveUserToken: () => session.accessToken,
  storeUserToken(token: string | undefined) {
    session.accessToken = token;
  },

  setSessionEnding(isEnding: boolean) {
    session.isEnding = isEnding;
  },

  getOrganizationDbPointer: () => session.organizationDbPointer,
  setOrganizationDbPointer(dbPointer: string | undefined) {
    session.organizationDbPointer = dbPointer;
  },

  getOnlineStatus: () => session.isOnline,
  setOnlineStatus(isOnline: boolean) {
    session.isOnline = isOnline;
  },

  getLiveEventsUrl: () => session.liveEventsUrl,
  setLiveEventsUrl(url: string) {
    session.liveEventsUrl = url;
  },

  /** None while the stored list is that of an organisation which was signed in earlier. */
  getMoocProviders: () =>
    session.moocProviders?.dbPointer === currentDbPointer() ? session.moocProviders.list : undefined,
  storeMoocProviders(providers: JsonObject[]) {
    session.moocProviders = { dbPointer: currentDbPointer(), list: providers };
  },

  getSkillScores: () => session.skillScores,
  setSkillScores(scores: SkillScore[]) {
    session.skillScores = scores;
  },

  getCodePushAvailability: () => session.isUpdateAvailable,
  setCodePushAvailability(isAvailable: boolean) {
    session.isUpdateAvailable = isAvailable;
  },
};
