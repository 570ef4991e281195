import { getToken, setBackgroundMessageHandler } from '@react-native-firebase/messaging';
import { setAppState } from '@test/platform/app/appState';

import { firebasePush } from './firebasePush';

jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: jest.fn(),
  getToken: jest.fn(),
  setBackgroundMessageHandler: jest.fn(),
}));

beforeEach(() => jest.clearAllMocks());

test.each([
  ['[messaging/unknown] java.io.IOException: SERVICE_NOT_AVAILABLE', 'SERVICE_NOT_AVAILABLE'],
  ['[messaging/unknown] FIS_AUTH_ERROR', 'FIS_AUTH_ERROR'],
  ['[messaging/unknown] No APNS token specified', '[messaging/unknown] No APNS token specified'],
])('the failure "%s" is called "%s"', async (thrown, message) => {
  jest.mocked(getToken).mockRejectedValue(new Error(thrown));
  await expect(firebasePush.getToken()).rejects.toHaveProperty('message', message);
});

test('a start in the background takes messages at once', () => {
  setAppState('background');
  firebasePush.setBackgroundHandler(jest.fn());
  expect(setBackgroundMessageHandler).toHaveBeenCalledTimes(1);
});

test('any other start leaves the library alone until the app first goes away', async () => {
  const handler = jest.fn();
  setAppState('active');
  firebasePush.setBackgroundHandler(handler);
  expect(setBackgroundMessageHandler).not.toHaveBeenCalled();

  (['background', 'active', 'background'] as const).forEach(setAppState);
  expect(setBackgroundMessageHandler).toHaveBeenCalledTimes(1);
  await jest.mocked(setBackgroundMessageHandler).mock.calls[0]![1]({ messageId: '7', fcmOptions: {} });
  expect(handler).toHaveBeenCalledWith({ messageId: '7', data: {} });
});
