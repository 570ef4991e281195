import type { AuthenticatedUser } from '@/core/user/AuthenticatedUser';

import type { LoginDetails } from './loginDetails';

export const SessionActionTypes = {
  LOGIN_LEARNER_CONTEXT_ERROR: 'LOGIN_LEARNER_CONTEXT_ERROR',
  LOGIN_SHOW_FORGOTPASSWORD: 'LOGIN_SHOW_FORGOTPASSWORD',
  LOGIN_SHOW_GUESTREGISTER: 'LOGIN_SHOW_GUESTREGISTER',
  LOGIN_SET_AUTH_USER: 'LOGIN_SET_AUTH_USER',
  LOGIN_REQUEST_PENDING: 'LOGIN_REQUEST_PENDING',
  LOGIN_REQUEST_FULFILLED: 'LOGIN_REQUEST_FULFILLED',
  LOGIN_REQUEST_FAILED: 'LOGIN_REQUEST_FAILED',
  LOGIN_UPDATE_STATE: 'LOGIN_UPDATE_STATE',
  LOGOUT_USER: 'LOGOUT_USER',
  NAVIGATION_RESET: 'Navigation/RESET',
  APP_CLOSE: 'APP_CLOSE',
  CHANGE_LANGUAGE: 'CHANGE_LANGUAGE',
  CHECK_CONNECTION: 'CHECK_CONNECTION',
} as const;

type ActionWithPayload =
  | { type: 'LOGIN_SET_AUTH_USER'; data: { authenticatedUser: AuthenticatedUser; isAuthenticated: boolean } }
  | { type: 'LOGIN_UPDATE_STATE'; data: Partial<LoginDetails> }
  | { type: 'CHECK_CONNECTION'; isConnected: boolean };

type SessionActionType = (typeof SessionActionTypes)[keyof typeof SessionActionTypes];

export type SessionAction =
  ActionWithPayload | { type: Exclude<SessionActionType, ActionWithPayload['type']> };

export const updateState = (data: Partial<LoginDetails>): SessionAction => ({
  type: SessionActionTypes.LOGIN_UPDATE_STATE,
  data,
});

export const setAuthUser = (authenticatedUser: AuthenticatedUser): SessionAction => ({
  type: SessionActionTypes.LOGIN_SET_AUTH_USER,
  data: { authenticatedUser, isAuthenticated: true },
});

export const logOut = (): SessionAction => ({ type: SessionActionTypes.LOGOUT_USER });

export const checkConnection = (isConnected: boolean): SessionAction => ({
  type: SessionActionTypes.CHECK_CONNECTION,
  isConnected,
});
