import { setAppState } from '@test/platform/app/appState';
import {
  enableNetworkProviderAsync,
  getCurrentPositionAsync,
  hasServicesEnabledAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';

import { getCurrentPosition } from './position';
import { PositionErrorCode } from './PositionError';

jest.mock('expo-location', () => ({
  Accuracy: {},
  getForegroundPermissionsAsync: async () => ({ granted: false }),
  requestForegroundPermissionsAsync: jest.fn(async () => ({ granted: true })),
  enableNetworkProviderAsync: jest.fn(async () => {}),
  getLastKnownPositionAsync: async () => null,
  hasServicesEnabledAsync: jest.fn(async () => true),
  getCurrentPositionAsync: jest.fn(),
}));

const LIMITS = { timeout: 20, maximumAge: 1000 };
const readFix = getCurrentPositionAsync as jest.Mock;

const coords = { latitude: 18.5, longitude: 73.8 };

test('the position is read even when the user declines to switch location on, and they are asked once', async () => {
  const offer = jest.mocked(enableNetworkProviderAsync).mockRejectedValueOnce(new Error('Declined'));
  readFix.mockResolvedValue({ coords, mocked: true });
  expect(await getCurrentPosition(LIMITS)).toEqual({ coords, isMocked: true });
  await getCurrentPosition(LIMITS);
  expect(offer).toHaveBeenCalledTimes(1);

  // Without any fix to hope for, the offer is the way on.
  jest.mocked(hasServicesEnabledAsync).mockResolvedValueOnce(false);
  await getCurrentPosition(LIMITS);
  expect(offer).toHaveBeenCalledTimes(2);
});

test('who has put the app away is asked for leave once they are back', async () => {
  const ask = jest.mocked(requestForegroundPermissionsAsync).mockClear();
  readFix.mockReset().mockResolvedValue({ coords });
  setAppState('background');
  const position = getCurrentPosition(LIMITS);
  await new Promise((resolve) => setTimeout(resolve, 10));
  expect(ask).not.toHaveBeenCalled();
  setAppState('active');
  expect(await position).toEqual({ coords, isMocked: false });
});

test('an app that is put away meanwhile looks again when it is back, and only then', async () => {
  readFix.mockReset().mockReturnValueOnce(new Promise(() => {}));
  const position = getCurrentPosition(LIMITS);
  await new Promise((resolve) => setTimeout(resolve, LIMITS.timeout / 2));
  setAppState('background');
  await new Promise((resolve) => setTimeout(resolve, LIMITS.timeout * 2));
  expect(readFix).toHaveBeenCalledTimes(1);

  readFix.mockResolvedValueOnce({ coords });
  setAppState('active');
  expect(await position).toEqual({ coords, isMocked: false });
});

test.each([
  [
    'PERMISSION_DENIED',
    () => (requestForegroundPermissionsAsync as jest.Mock).mockResolvedValueOnce({ granted: false }),
  ],
  [
    'PERMISSION_DENIED',
    () =>
      (requestForegroundPermissionsAsync as jest.Mock).mockResolvedValueOnce({
        granted: true,
        ios: { accuracy: 'reduced' },
      }),
  ],
  ['TIMEOUT', () => readFix.mockReturnValueOnce(new Promise(() => {}))],
  [
    'POSITION_UNAVAILABLE',
    () => readFix.mockRejectedValueOnce({ code: 'ERR_CURRENT_LOCATION_IS_UNAVAILABLE' }),
  ],
  ['INTERNAL_ERROR', () => readFix.mockRejectedValueOnce(new Error('Broken'))],
] as const)('a failure is told as %s', async (name, arrange) => {
  arrange();
  await expect(getCurrentPosition(LIMITS)).rejects.toMatchObject({ code: PositionErrorCode[name] });
});
