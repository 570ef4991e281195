import { Platform } from 'react-native';

import { deskToken } from './deskToken';

jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: jest.fn(),
  getAPNSToken: async () => 'of Apple',
}));

test.each([
  ['ios', 'of Firebase', 'of Apple'],
  ['android', 'of Firebase', 'of Firebase'],
  ['ios', '', ''],
] as const)('on %s the desks get, for the token "%s", the token "%s"', async (system, token, expected) => {
  jest.replaceProperty(Platform, 'OS', system);
  expect(await deskToken(token)).toBe(expected);
});
