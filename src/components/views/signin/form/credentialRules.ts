import { LoginViewStates, type LoginDetails } from '@/core/state/loginDetails';

import type { Credentials } from './ClientLoginFormProps';

export const isSigningIn = ({ loginViewState }: LoginDetails) =>
  loginViewState === LoginViewStates.SIGNING_IN;

export const areBothTyped = ({ username, password }: Pick<Credentials, 'username' | 'password'>) =>
  !!username.trim() && !!password.trim();

export const getLoginButtonDisableState = (credentials: Credentials) =>
  isSigningIn(credentials.loginDetails) || !areBothTyped(credentials);
