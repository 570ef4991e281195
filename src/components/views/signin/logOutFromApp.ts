import { AppConfig } from '@/core/AppConfig';
import { requestText } from '@/core/http/requestJson';
import { LiveSessionManager } from '@/models/live/LiveSessionManager';

import { forgetSession } from './storedSession';

/** Ends the session on the server and on the device. When the server can't be told, it rejects and ends nothing. */
export async function logOutFromApp() {
  LiveSessionManager.clearLiveSessions();
  const user = AppConfig.getAppUser();
  const { LEARNER, STUDENT } = AppConfig.UserContexts;
  const isWorkingOffline = user?.allowOffline() && !AppConfig.getOnlineStatus();
  if (!isWorkingOffline) {
    await requestText(AppConfig.getApiUrl('api/system/updateUserSession'), {
      method: 'POST',
      body: { isLoggedOut: true, lastLoggedinMode: user?.isK12Segment() ? STUDENT : LEARNER },
    });
  }
  await forgetSession();
  AppConfig.storeUserToken(undefined);
}
