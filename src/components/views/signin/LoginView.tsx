import { useEffect, useState } from 'react';

import { AppLoader } from '@/components/motion/AppLoader';
import { LoginViewStates } from '@/core/state/loginDetails';
import { updateState } from '@/core/state/sessionActions';
import { useAppDispatch, useAppSelector, type AppDispatch, type AppState } from '@/core/state/storeHooks';
import type { Navigator } from '@/core/navigateTo';
import { applyStoredLanguage } from '@/language/changeLanguage';
import { useLanguage } from '@/language/useLanguage';
import type { ScreenProps } from '@/navigation/slots';
import { getDeviceId } from '@/platform/device/deviceId';

import { authenticateUser } from './authenticateUser';
import { DefaultLoginForm } from './DefaultLoginForm';
import { getLoginErrorMessage } from './getLoginErrorMessage';
import { LoginBackdrop } from './LoginBackdrop';
import type { SignInRequest } from './signInService';
import { RefreshTokenStore } from './storedSession';

/** Signs in by itself where the last session was never left, and shows the form otherwise. */
export function LoginView({ navigation, route }: ScreenProps<'LoginView'>) {
  const link = route.params?.ssoUrl;
  const dispatch = useAppDispatch();
  const loginDetails = useAppSelector((state) => state.loginDetails);
  const [deviceId, setDeviceId] = useState<string>();
  useLanguage();

  useEffect(() => {
    getDeviceId().then(setDeviceId);
    dispatch(resumeOrShowForm(navigation, link));
  }, [dispatch, link, navigation]);

  return (
    <LoginBackdrop>
      {loginDetails.isAutoLogin ? (
        <AppLoader />
      ) : (
        <DefaultLoginForm
          isSigningIn={loginDetails.loginViewState === LoginViewStates.SIGNING_IN}
          failure={
            loginDetails.failureCode === null ? undefined : getLoginErrorMessage(loginDetails, deviceId)
          }
          onSubmit={(credentials) => dispatch(signInOrShowForm(credentials, navigation, link))}
        />
      )}
    </LoginBackdrop>
  );
}

const resumeOrShowForm =
  (navigation: Navigator, link?: string) => async (dispatch: AppDispatch, getState: () => AppState) => {
    const [refreshToken] = await Promise.all([RefreshTokenStore.getRefreshToken(), applyStoredLanguage()]);
    const request = refreshToken && getState().loginDetails.isAutoLogin ? { refreshToken } : undefined;
    await dispatch(signInOrShowForm(request, navigation, link));
  };

const signInOrShowForm =
  (request: SignInRequest | undefined, navigation: Navigator, link?: string) =>
  async (dispatch: AppDispatch, getState: () => AppState) => {
    if (request) await dispatch(authenticateUser(request, navigation, link));
    // Whatever has become of it, the loader doesn't stay.
    if (!getState().userDetails.isAuthenticated) dispatch(updateState({ isAutoLogin: false }));
  };
