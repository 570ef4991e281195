import {
  enableNetworkProviderAsync,
  getCurrentPositionAsync,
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
  getCurrentPositionAsync: jest.fn(),
}));

const LIMITS = { timeout: 20, maximumAge: 1000 };
const readFix = getCurrentPositionAsync as jest.Mock;

test('the position is read even when the user declines to switch location on', async () => {
  const coords = { latitude: 18.5, longitude: 73.8 };
  jest.mocked(enableNetworkProviderAsync).mockRejectedValueOnce(new Error('Declined'));
  readFix.mockResolvedValueOnce({ coords, mocked: true });
  expect(await getCurrentPosition(LIMITS)).toEqual({ coords, isMocked: true });
});

test.each([
  [
    'PERMISSION_DENIED',
    () => (requestForegroundPermissionsAsync as jest.Mock).mockResolvedValueOnce({ granted: false }),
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
