import { fakeNavigator } from '@test/navigator';
import { setConnected } from '@test/platform/network/network';
import { signIn } from '@test/signIn';
import { renderHook } from '@testing-library/react-native';

import { currentNotice } from '@/components/notice/showNotice';

import { useOfflineNotice } from './useOfflineNotice';

beforeEach(() => {
  jest.useFakeTimers();
  setConnected(true);
});
afterEach(() => jest.useRealTimers());

function watchAs(allowOffline: boolean) {
  signIn({ appEntitlements: { allowOffline } });
  const { navigation } = fakeNavigator();
  renderHook(() => useOfflineNotice(navigation));
}

async function loseNetworkFor(ms: number) {
  setConnected(false);
  await jest.advanceTimersByTimeAsync(ms);
}

test('a short gap leaves no trace; a long one is told until the network is back', async () => {
  watchAs(true);
  await loseNetworkFor(2999);
  setConnected(true);
  await loseNetworkFor(2999);
  expect(currentNotice()).toBeUndefined();

  await loseNetworkFor(60_000);
  expect(currentNotice()).toMatchObject({ text: 'No connectivity!', action: { text: 'Go Offline' } });
  setConnected(true);
  expect(currentNotice()).toBeUndefined();
});

test('a user who may not work offline is offered nothing', async () => {
  watchAs(false);
  await loseNetworkFor(3000);
  expect(currentNotice()).toBeUndefined();
});
