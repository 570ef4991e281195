import { AppConfig } from '@/core/AppConfig';
import { setMicroServiceApis } from '@/core/config/microServices';
import { OfflineStore } from '@/core/OfflineStore';
import { SessionActionTypes, setAuthUser } from '@/core/state/sessionActions';
import type { AppDispatch } from '@/core/state/storeHooks';
import type { AuthenticatedUser } from '@/core/user/AuthenticatedUser';
import type { AuthResponse } from '@/core/user/AuthResponse';
import { SkillsCache } from '@/models/skill/skillsCache';

/** Makes the answer's user, token and services those of this run. The screens don't know yet. */
export function takeOver(answer: AuthResponse) {
  AppConfig.storeUserToken(answer.accessToken);
  const user = AppConfig.createAuthenticatedUserFromServerResponse(answer);
  // Not only at log-out: a session can also end without one.
  SkillsCache.clearCache();
  setMicroServiceApis(answer.msvcConfig);
  OfflineStore.setOfflineEnabled(user.allowOffline());
  return user;
}

/** Tells the screens. */
export function admit(user: AuthenticatedUser, dispatch: AppDispatch) {
  dispatch({ type: SessionActionTypes.LOGIN_REQUEST_FULFILLED });
  dispatch(setAuthUser(user));
}
