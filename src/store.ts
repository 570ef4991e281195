import { combineReducers, configureStore as configure, type Middleware } from '@reduxjs/toolkit';

import { loginReducer } from '@/core/state/loginDetails';
import { netInfoReducer } from '@/core/state/netInfo';
import { checkConnection } from '@/core/state/sessionActions';
import { userDetailsReducer } from '@/core/state/userDetails';
import { appLanguages } from '@/language/languages';
import { isConnected } from '@/platform/network/network';

/** Asks for the network state once, right after the first action of the run. */
const checkConnectionOnce: Middleware = ({ dispatch }) => {
  let hasAsked = false;
  return (next) => (action) => {
    const result = next(action);
    if (!hasAsked) {
      hasAsked = true;
      isConnected().then((connected) => dispatch(checkConnection(connected)));
    }
    return result;
  };
};

export function configureStore() {
  const rootReducer = combineReducers({
    loginDetails: loginReducer,
    userDetails: userDetailsReducer(appLanguages()[0]?.key ?? 'en'),
    netInfo: netInfoReducer,
  });
  return configure({
    reducer: rootReducer,
    // The store holds the user, a class instance that other code changes.
    middleware: (standard) =>
      standard({ serializableCheck: false, immutableCheck: false }).concat(checkConnectionOnce),
    devTools: __DEV__,
  });
}
