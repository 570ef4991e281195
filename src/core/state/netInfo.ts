import { session } from './session';
import { SessionActionTypes, type SessionAction } from './sessionActions';

export interface NetInfo {
  isConnected: boolean;
  showOfflineView: boolean;
}

const initial: NetInfo = { isConnected: false, showOfflineView: false };

export function netInfoReducer(state = initial, action: SessionAction): NetInfo {
  switch (action.type) {
    case SessionActionTypes.CHECK_CONNECTION:
      // Requests read the session, and must know before any screen redraws and sends one.
      session.isOnline = action.isConnected;
      return { ...state, isConnected: action.isConnected };
    case SessionActionTypes.SHOW_OFFLINE_VIEW:
      return { ...state, showOfflineView: true };
    case SessionActionTypes.HIDE_OFFLINE_VIEW:
      return { ...state, showOfflineView: false };
    default:
      return state;
  }
}
