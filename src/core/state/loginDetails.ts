import { signInSwitches } from '@/core/config/signInSwitches';
import type { AuthResponse } from '@/core/user/AuthResponse';
import type { SignInRequest } from '@/core/user/SignInRequest';
import type { DeepLinkParams } from '@/models/links/getDeepLinkParamsFromUrl';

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

export type LoginViewState = (typeof LoginViewStates)[keyof typeof LoginViewStates];

/** An accepted sign-in that waits for the user's word on cookies. */
export interface CookieConsentRequest {
  authResponse: AuthResponse;
  request: SignInRequest;
}

/** A sign-in without a password that nobody has decided about, since the server or the network was away. */
export interface UnansweredSignIn {
  request: SignInRequest;
  failure: 'offline' | 'unreachable' | 'broken';
}

export interface LoginDetails {
  loginViewState: LoginViewState;
  failureCode: FailureCode | null;
  /** Wins over the text of the code. */
  failureMessage: string;
  /** The user has been told of this failure. */
  isFailureAnnounced?: boolean;
  /** The screen is signing in by itself, and keeps the form hidden. */
  isAutoLogin: boolean;
  /** The next sign-in with credentials also registers the user as a guest of a live session. */
  isGuestLogin?: boolean;
  /** Where the link that was followed last leads, for the sign-in that it has to wait for. */
  linkTarget?: DeepLinkParams;
  cookieConsentRequest?: CookieConsentRequest;
  /** Offered again in place of the form: its session or link is as good as before. */
  unanswered?: UnansweredSignIn;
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
      return {
        ...state,
        failureCode: null,
        failureMessage: '',
        isFailureAnnounced: false,
        unanswered: undefined,
        loginViewState: LoginViewStates.SIGNING_IN,
      };
    case SessionActionTypes.LOGIN_REQUEST_FAILED:
      return failed(-1);
    case SessionActionTypes.LOGIN_LEARNER_CONTEXT_ERROR:
      return failed('learneronly');
    case SessionActionTypes.LOGIN_SHOW_FORGOTPASSWORD:
      return { ...state, loginViewState: LoginViewStates.FORGOT_PASSWORD };
    case SessionActionTypes.LOGIN_SHOW_GUESTREGISTER:
      return { ...state, loginViewState: LoginViewStates.GUEST_LOGIN };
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
