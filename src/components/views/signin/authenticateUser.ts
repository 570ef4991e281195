import { AppAlert } from '@/components/dialogs/AppAlert';
import { AppConfig } from '@/core/AppConfig';
import { emptyFn } from '@/core/base/emptyFn';
import { parseList } from '@/core/base/json';
import { LocationError } from '@/core/location/GeoLocation';
import { replaceWith, type Navigator } from '@/core/navigateTo';
import { LoginViewStates } from '@/core/state/loginDetails';
import { checkConnection, SessionActionTypes, setAuthUser, updateState } from '@/core/state/sessionActions';
import type { AppDispatch } from '@/core/state/storeHooks';
import { RouteNames } from '@/core/tables/routeNames';
import type { AuthenticatedUser } from '@/core/user/AuthenticatedUser';
import type { AuthResponse } from '@/core/user/AuthResponse';
import { texts } from '@/language/texts';
import { doDeepLinking, getDeepLinkParamsFromUrl } from '@/models/links/DeepLinking';
import { isConnected } from '@/platform/network/network';

import { enterAs, findServer, requestSignIn, SignInRefused, type SignInRequest } from './signInService';
import { resumeStoredSession, startSession } from './startSession';
import { RefreshTokenStore } from './storedSession';

/**
 * Signs a user in, and opens home or the screen that `link` leads to.
 * Screens learn the outcome from `loginDetails`, or by being replaced.
 */
export const authenticateUser =
  (request: SignInRequest, navigation: Navigator, link?: string) => async (dispatch: AppDispatch) => {
    const admit = (user: AuthenticatedUser) => {
      dispatch({ type: SessionActionTypes.LOGIN_REQUEST_FULFILLED });
      dispatch(setAuthUser(user));
    };
    const backToForm = { loginViewState: LoginViewStates.NORMAL, isAutoLogin: !AppConfig.allowLogin() };

    async function goOnOffline() {
      // Nobody can check a typed password now: only a session that was never left goes on.
      const user = 'refreshToken' in request && (await resumeStoredSession());
      if (user) {
        admit(user);
        replaceWith(navigation, RouteNames.DRAWER_HOME_VIEW, { initialRouteName: RouteNames.OFFLINE_VIEW });
      } else {
        const { networkInfo, offlineMessage } = texts().common.alert;
        AppAlert.show({ title: networkInfo, message: offlineMessage });
        dispatch(updateState(backToForm));
      }
    }

    dispatch({ type: SessionActionTypes.LOGIN_REQUEST_PENDING });
    try {
      const isOnline = await isConnected();
      dispatch(checkConnection(isOnline));
      if (!isOnline) return await goOnOffline();

      admit(await signInOnline(request));
      doDeepLinking(link ? getDeepLinkParamsFromUrl(link) : undefined, navigation);
    } catch (error) {
      if (error instanceof LocationError) {
        replaceWith(navigation, RouteNames.GEO_FENCING_VIEW, { errorCode: error.errorCode });
      } else if (error instanceof SignInRefused) {
        dispatch(updateState({ ...backToForm, failureCode: error.failureCode }));
        // Should the store fail, the next start is refused once more.
        await RefreshTokenStore.removeRefreshToken().catch(emptyFn);
      } else {
        dispatch({ type: SessionActionTypes.LOGIN_REQUEST_FAILED });
      }
    }
  };

async function signInOnline(request: SignInRequest) {
  await findServer(request);
  const answer = await requestSignIn(request);
  // An answer that asks for a second factor or a new password is not a session yet.
  if (answer.isDefaultPasswordChangeFlow || answer.intermediateToken || !answer.accessToken)
    throw new SignInRefused(-1);
  AppConfig.storeUserToken(answer.accessToken);
  await checkLearnerContext(answer);
  return startSession(answer);
}

/** The app is for learners. Somebody who is more than that enters as a learner. */
async function checkLearnerContext({ authenticatedUser }: AuthResponse) {
  const { LEARNER, STUDENT } = AppConfig.UserContexts;
  const contexts = parseList<number>(authenticatedUser.contexts);
  if (!contexts.includes(LEARNER) && !contexts.includes(STUDENT)) throw new SignInRefused('learneronly');
  if (contexts.length > 1) await enterAs(authenticatedUser.clientSegment === 'K12' ? STUDENT : LEARNER);
}
