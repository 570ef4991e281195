import { AppConfig } from '@/core/AppConfig';

/** The signed-in user, while there is no network and they may work without one. */
export function offlineLearner() {
  const user = AppConfig.getAppUser();
  return !AppConfig.getOnlineStatus() && user?.allowOffline() ? user : undefined;
}
