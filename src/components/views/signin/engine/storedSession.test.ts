import { storedTexts } from '@test/platform/storage/keyValueStore';
import { ACCESS_TOKEN, signIn, signInAnswer } from '@test/signIn';

import { ApplicationSettingIds } from '@/core/tables/applicationSettingIds';

import { RefreshTokenStore, storedAuthResponse, storeSession } from './storedSession';

const answer = signInAnswer();

beforeEach(async () => {
  storedTexts.clear();
  signIn();
  await storeSession(answer);
});

test('a session is stored with both tokens, the lasting one apart', async () => {
  expect(await storedAuthResponse()).toEqual({ ...answer, refreshToken: undefined });
  expect(await RefreshTokenStore.getRefreshToken()).toBe(answer.refreshToken);
});

test.each<[string, () => Promise<unknown>]>([
  [
    'the organisation forces a fresh sign-in',
    () => {
      signIn({ settings: { [ApplicationSettingIds.SECURITY_SETTINGS]: { forceRelogin: true } } });
      return storeSession(answer);
    },
  ],
  ['the answer has no refresh token', () => storeSession({ ...answer, refreshToken: undefined })],
  ['the refresh token is removed', RefreshTokenStore.removeRefreshToken],
])('neither token stays in storage when %s', async (_, change) => {
  await change();
  signIn();

  const stored = await storedAuthResponse();
  expect(stored?.authenticatedUser).toEqual(answer.authenticatedUser);
  expect(JSON.stringify(stored)).not.toMatch(new RegExp(`${ACCESS_TOKEN}|${answer.refreshToken}`));
  expect(await RefreshTokenStore.getRefreshToken()).toBeNull();
});
