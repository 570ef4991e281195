import { signIn } from '@test/signIn';

import { AppConfig } from '@/core/AppConfig';
import { checkConnection, logOut, setAuthUser, updateState } from '@/core/state/sessionActions';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import * as network from '@/platform/network/network';

import { configureStore } from './store';

afterEach(() => jest.restoreAllMocks());

test('the first action of a run, and only that, asks for the network state', async () => {
  const probe = jest.spyOn(network, 'isConnected').mockResolvedValue(false);
  const store = configureStore();
  expect(probe).not.toHaveBeenCalled();

  store.dispatch(updateState({ isAutoLogin: false }));
  store.dispatch(logOut());
  await probe.mock.results[0]?.value;

  expect(probe).toHaveBeenCalledTimes(1);
  expect(AppConfig.getOnlineStatus()).toBe(false);
  store.dispatch(checkConnection(true));
  expect([AppConfig.getOnlineStatus(), store.getState().netInfo.isConnected]).toEqual([true, true]);
});

test("the store's user is a copy that still answers the user's operations", () => {
  const user = signIn({ appEntitlements: { allowOffline: true } });
  const store = configureStore();
  store.dispatch(setAuthUser(user));

  const stored = store.getState().userDetails.authenticatedUser!;
  stored.firstName = 'Changed';

  expect(stored.allowOffline()).toBe(true);
  expect(user.firstName).not.toBe('Changed');
});

test('a log-out forgets the user and the language, and the form does not sign in by itself again', () => {
  const store = configureStore();
  store.dispatch(setAuthUser(signIn()));
  CurrentLanguage.languageKey = 'fr';
  store.dispatch({ type: 'CHANGE_LANGUAGE' });
  expect(store.getState().userDetails.currentLanguage).toBe('fr');

  store.dispatch(logOut());

  expect(store.getState()).toMatchObject({
    userDetails: { authenticatedUser: null, isAuthenticated: false, currentLanguage: 'en' },
    loginDetails: { isAutoLogin: false },
  });
});
