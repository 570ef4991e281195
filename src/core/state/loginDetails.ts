import { signInSwitches } from '@/core/config/signInSwitches';

import { SessionActionTypes, type SessionAction } from './sessionActions';

export const LoginViewStates = {
  NORMAL: 1,
  SIGNING_IN: 2,
  LOGIN_ERROR: 3,
  FORGOT_PASSWORD: 4,
  GUEST_LOGIN: 5,
  RESET_PASSWORD: 6,
  ORGANIZATION_LOGIN: 7,
  COOKIE_CONSENT: 8,
} as const;

export type FailureCode = number | 'learneronly';

export interface LoginDetails {
  loginViewState: (typeof LoginViewStates)[keyof typeof LoginViewStates];
  failureCode: FailureCode | null;
  /** Wins over the text of the code. */
  failureMessage: string;
  /** The screen is signing in by itself, and keeps the form hidden. */
  isAutoLogin: boolean;
}

const initial: LoginDetails = {
  loginViewState: LoginViewStates.NORMAL,
  failureCode: null,
  failureMessage: '',
  isAutoLogin: true,
};

export function loginReducer(state = initial, action: SessionAction): LoginDetails {
  const failed = (failureCode: FailureCode) => ({
    ...state,
    failureCode,
    loginViewState: LoginViewStates.LOGIN_ERROR,
    isAutoLogin: !signInSwitches.allowLogin(),
  });

  switch (action.type) {
    case SessionActionTypes.LOGIN_REQUEST_PENDING:
      return { ...state, failureCode: null, failureMessage: '', loginViewState: LoginViewStates.SIGNING_IN };
    case SessionActionTypes.LOGIN_REQUEST_FAILED:
      return failed(-1);
    case SessionActionTypes.LOGIN_LEARNER_CONTEXT_ERROR:
      return failed('learneronly');
    case SessionActionTypes.LOGIN_UPDATE_STATE:
      return { ...state, ...action.data };
    case SessionActionTypes.LOGOUT_USER:
      return { ...initial, isAutoLogin: false };
    case SessionActionTypes.NAVIGATION_RESET:
      return initial;
    default:
      return state;
  }
}
