import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { getLoginErrorMessage } from '@/components/views/signin/engine/getLoginErrorMessage';
import { updateState } from '@/core/state/sessionActions';
import { useAppDispatch, useAppSelector } from '@/core/state/storeHooks';
import { getDeviceId } from '@/platform/device/deviceId';

import { showSignInProblem } from './showSignInProblem';

/** Says once why a sign-in failed, on the screen in front; also when it failed before that screen opened. */
export function useFailureAnnouncement() {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { failureCode, failureMessage, isFailureAnnounced } = useAppSelector((state) => state.loginDetails);

  useEffect(() => {
    if (!isFocused || failureCode === null || isFailureAnnounced) return;
    dispatch(updateState({ isFailureAnnounced: true }));
    void getDeviceId().then((id) =>
      showSignInProblem(getLoginErrorMessage({ failureCode, failureMessage }, id)),
    );
  }, [dispatch, failureCode, failureMessage, isFailureAnnounced, isFocused]);
}
