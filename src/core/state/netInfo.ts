import { session } from './session';
import { SessionActionTypes, type SessionAction } from './sessionActions';

export interface NetInfo {
  isConnected: boolean;
}

export function netInfoReducer(state: NetInfo = { isConnected: false }, action: SessionAction): NetInfo {
  if (action.type !== SessionActionTypes.CHECK_CONNECTION) return state;
  // Requests read the session, and must know before any screen redraws and sends one.
  session.isOnline = action.isConnected;
  return { isConnected: action.isConnected };
}
