import {
  Accuracy,
  enableNetworkProviderAsync,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';

import { startUncovered } from '@/platform/app/startCover';

import { PositionError, PositionErrorCode, type GetCurrentPosition } from './PositionError';

export const getCurrentPosition: GetCurrentPosition = async ({ timeout, maximumAge }) => {
  if (!(await isAllowed())) throw new PositionError(PositionErrorCode.PERMISSION_DENIED);

  // Android's offer to switch location on. Somebody who declines may still have a satellite fix, so we go on.
  await enableNetworkProviderAsync().catch(() => {});

  let timer: ReturnType<typeof setTimeout> | undefined;
  const timedOut = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new PositionError(PositionErrorCode.TIMEOUT)), timeout);
  });
  try {
    const { coords, mocked = false } = await Promise.race([readFix(maximumAge), timedOut]);
    return { coords, isMocked: mocked };
  } finally {
    clearTimeout(timer);
  }
};

async function isAllowed() {
  if ((await getForegroundPermissionsAsync()).granted) return true;
  await startUncovered();
  return (await requestForegroundPermissionsAsync()).granted;
}

async function readFix(maxAge: number) {
  try {
    const recent = await getLastKnownPositionAsync({ maxAge });
    return (
      recent ?? (await getCurrentPositionAsync({ accuracy: Accuracy.High, mayShowUserSettingsDialog: false }))
    );
  } catch (error) {
    throw new PositionError(codeOf(error as { code?: string; message?: string }));
  }
}

function codeOf({ code = '', message = '' }) {
  if (/UNAUTHORIZED|DENIED/.test(code)) return PositionErrorCode.PERMISSION_DENIED;
  if (/SETTINGS_UNSATISFIED|SERVICES_DISABLED/.test(code)) return PositionErrorCode.SETTINGS_NOT_SATISFIED;
  if (/UNAVAILABLE|UNKNOWN/.test(code)) return PositionErrorCode.POSITION_UNAVAILABLE;
  // Missing Play services have no code of their own: their status is only quoted in the message.
  if (/SERVICE_(MISSING|INVALID|DISABLED)/.test(message)) return PositionErrorCode.PLAY_SERVICE_NOT_AVAILABLE;
  return PositionErrorCode.INTERNAL_ERROR;
}
