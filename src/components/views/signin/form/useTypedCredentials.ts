import { useState } from 'react';

import type { LoginDetails } from '@/core/state/loginDetails';
import { updateState } from '@/core/state/sessionActions';
import { useAppDispatch, useAppSelector } from '@/core/state/storeHooks';

import type { Credentials } from './ClientLoginFormProps';

/** For a screen: all of `Credentials` but the signing in itself. */
export function useTypedCredentials(): Omit<Credentials, 'preAuthenticationProcess'> {
  const dispatch = useAppDispatch();
  const loginDetails = useAppSelector((state) => state.loginDetails);
  const [username, onUserNameChange] = useState('');
  const [password, onPasswordChange] = useState('');
  const [showPassword, setShowPassword] = useState(false);

  return {
    username,
    password,
    onUserNameChange,
    onPasswordChange,
    showPassword,
    onChangePasswordVisibility: () => setShowPassword((isShown) => !isShown),
    loginDetails,
    updateState: (fields: Partial<LoginDetails>) => void dispatch(updateState(fields)),
  };
}
