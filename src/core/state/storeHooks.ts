import type { ThunkDispatch } from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';

import type { LoginDetails } from './loginDetails';
import type { NetInfo } from './netInfo';
import type { SessionAction } from './sessionActions';
import type { UserDetails } from './userDetails';

export interface AppState {
  loginDetails: LoginDetails;
  userDetails: UserDetails;
  netInfo: NetInfo;
}

export type AppDispatch = ThunkDispatch<AppState, undefined, SessionAction>;

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
export const useAppSelector = useSelector.withTypes<AppState>();
