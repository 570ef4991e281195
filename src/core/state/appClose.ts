import { LoginViewStates } from './loginDetails';
import { SessionActionTypes, updateState } from './sessionActions';
import type { AppDispatch } from './storeHooks';

/** The store forgets the user and the sign-in screen is ready again. What the device has stored stays. */
export const appClose = () => (dispatch: AppDispatch) => {
  dispatch({ type: SessionActionTypes.APP_CLOSE });
  dispatch(updateState({ loginViewState: LoginViewStates.NORMAL }));
};
