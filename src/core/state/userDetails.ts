import type { AuthenticatedUser } from '@/core/user/AuthenticatedUser';
import { currentLanguageKey } from '@/language/texts';

import { SessionActionTypes, type SessionAction } from './sessionActions';

export interface UserDetails {
  authenticatedUser: AuthenticatedUser | null;
  isAuthenticated: boolean;
  currentLanguage: string;
}

/** A new object, so that screens redraw, which still answers the user's operations. */
const copyOf = (user: AuthenticatedUser): AuthenticatedUser => Object.assign(Object.create(user), user);

/** The reducer of a run that starts in `startLanguage`, and returns to it when the user leaves. */
export function userDetailsReducer(startLanguage: string) {
  const initial: UserDetails = {
    authenticatedUser: null,
    isAuthenticated: false,
    currentLanguage: startLanguage,
  };

  return (state = initial, action: SessionAction): UserDetails => {
    switch (action.type) {
      case SessionActionTypes.LOGIN_SET_AUTH_USER:
        return { ...state, ...action.data, authenticatedUser: copyOf(action.data.authenticatedUser) };
      case SessionActionTypes.LOGIN_REQUEST_PENDING:
      case SessionActionTypes.LOGOUT_USER:
      case SessionActionTypes.NAVIGATION_RESET:
      case SessionActionTypes.APP_CLOSE:
        return initial;
      case SessionActionTypes.CHANGE_LANGUAGE:
        return { ...state, currentLanguage: currentLanguageKey() };
      default:
        return state;
    }
  };
}
