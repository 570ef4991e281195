import { keychain, storedSecrets } from '@test/platform/storage/keychain';
import { storedTexts } from '@test/platform/storage/keyValueStore';

import { LocalStorage } from './LocalStorage';
import { keepRefreshToken, readRefreshToken, removeRefreshToken } from './refreshToken';

const { keyRefreshToken, keyAuthResponse } = LocalStorage.keys;

/** All that a copy of the app can read of another phone's store, since both have the build's passphrase. */
const readable = async () =>
  JSON.stringify(
    await Promise.all(
      [...storedTexts.keys()].map((name) => LocalStorage.getItem(name.replace('@TovrinZen:', ''))),
    ),
  );

beforeEach(() => {
  storedTexts.clear();
  storedSecrets.clear();
});
afterEach(() => jest.restoreAllMocks());

test('the token is kept in the keychain alone, and leaves it with the user', async () => {
  await keepRefreshToken('t0ken');
  expect([await readRefreshToken(), await readable()]).toEqual(['t0ken', '[true]']);

  await removeRefreshToken();
  expect([await readRefreshToken(), storedSecrets.size]).toEqual([null, 0]);
});

test('a token that an earlier version stored moves there, with its copy in the sign-in answer', async () => {
  await LocalStorage.setItem(keyRefreshToken, 't0ken');
  await LocalStorage.setItem(
    keyAuthResponse,
    JSON.stringify({ accessToken: 'access', refreshToken: 't0ken' }),
  );

  expect([await readRefreshToken(), await readRefreshToken()]).toEqual(['t0ken', 't0ken']);
  expect(await readable()).not.toContain('t0ken');
  expect(await LocalStorage.getItem(keyAuthResponse)).toBe('{"accessToken":"access"}');
});

test('a new installation does not find the token of the one before', async () => {
  await keepRefreshToken('t0ken');
  storedTexts.clear();
  expect(await readRefreshToken()).toBeNull();
});

test('a keychain that can’t be read costs a password; one that takes nothing costs no token', async () => {
  const failure = new Error('The phone is locked.');
  await keepRefreshToken('t0ken');
  jest.spyOn(keychain!, 'get').mockRejectedValue(failure);
  expect(await readRefreshToken()).toBeNull();

  await LocalStorage.setItem(keyRefreshToken, 'earlier');
  jest.spyOn(keychain!, 'set').mockRejectedValue(failure);
  expect([await readRefreshToken(), await readRefreshToken()]).toEqual(['earlier', 'earlier']);
  await keepRefreshToken('new');
  expect(await readRefreshToken()).toBe('new');
});
