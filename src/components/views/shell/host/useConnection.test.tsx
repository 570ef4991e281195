import { setAppState } from '@test/platform/app/appState';
import { setConnected } from '@test/platform/network/network';
import { clearDatabases } from '@test/platform/storage/database';
import { status, stubServer } from '@test/server';
import { SERVER_URL, signIn } from '@test/signIn';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { OfflineStore } from '@/core/OfflineStore';
import { services } from '@/core/services';
import { configureStore } from '@/store';

import { useConnection } from './useConnection';

afterEach(clearDatabases);

test('what waited for the network is sent when it is back and, if that fails, when the learner is', async () => {
  const user = signIn({ appEntitlements: { allowOffline: true, chatEnabled: true } });
  const startChat = jest.spyOn(services, 'startChat').mockImplementation(() => {});
  OfflineStore.setOfflineEnabled(true);
  await OfflineStore.persistSyncData({
    dbPointer: user.dbPointer,
    userName: user.userName,
    serviceUrl: `${SERVER_URL}submit`,
    callType: 'POST',
  });
  const sent = stubServer({ submit: () => (sent.length > 1 ? true : status(503)) });
  const store = configureStore();
  renderHook(() => useConnection(), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });

  // The first look at the network comes a moment later, and would count as the latest.
  await act(async () => {});
  setConnected(false);
  setConnected(true);
  await waitFor(() => expect(sent).toHaveLength(1));

  for (const state of ['background', 'active', 'background', 'active'] as const) setAppState(state);
  await waitFor(() => expect(sent).toHaveLength(2));
  await OfflineStore.syncAnalytics(user);
  expect(sent).toHaveLength(2);
  // Its start may have failed too.
  expect(startChat).toHaveBeenCalledTimes(3);
});
