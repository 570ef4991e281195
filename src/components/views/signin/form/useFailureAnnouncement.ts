import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import { getLoginErrorMessage } from '@/components/views/signin/engine/getLoginErrorMessage';
import { updateState } from '@/core/state/sessionActions';
import { useAppDispatch, useAppSelector } from '@/core/state/storeHooks';
import { getDeviceId } from '@/platform/device/deviceId';

import { isSigningIn } from './credentialRules';
import { showSignInProblem } from './showSignInProblem';

/** Says once why a sign-in failed, on the screen in front; also when it failed before that screen opened. */
export function useFailureAnnouncement() {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const details = useAppSelector((state) => state.loginDetails);
  const { failureCode, failureMessage, isFailureAnnounced } = details;
  const isTryingAgain = isSigningIn(details);
  const takeBack = useRef<() => void>(undefined);

  useEffect(() => {
    if (!isFocused || failureCode === null || isFailureAnnounced) return;
    dispatch(updateState({ isFailureAnnounced: true }));
    void getDeviceId().then((id) => {
      takeBack.current = showSignInProblem(getLoginErrorMessage({ failureCode, failureMessage }, id));
    });
  }, [dispatch, failureCode, failureMessage, isFailureAnnounced, isFocused]);

  // Whoever gets in at the second try doesn't read on the home screen that the first one failed.
  useEffect(() => {
    if (isTryingAgain) takeBack.current?.();
  }, [isTryingAgain]);
}
