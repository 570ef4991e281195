import { AppConfig } from '@/core/AppConfig';
import { configureStore } from '@/store';
import { fakeNavigator } from '@test/navigator';
import { storedTexts } from '@test/platform/storage/keyValueStore';
import { stubServer } from '@test/server';
import { SERVER_URL, signInAnswer } from '@test/signIn';

import { authenticateUser } from './authenticateUser';
import { RefreshTokenStore } from './storedSession';

const OTHER_SERVER = 'https://other.test/';
const noConnection = () => Promise.reject(new Error('No connection'));

/** Gives the sign-in request that the organisation's server received. */
async function signInAt(apiUrl: string, securesignin: () => unknown) {
  const sent = stubServer({ getAuthUrl: () => ({ isAuthenticated: true, apiUrl }), securesignin });
  const credentials = { username: 'asha', password: 'secret' };
  await configureStore().dispatch(authenticateUser(credentials, fakeNavigator().navigation));
  return sent.find(({ url }) => url.startsWith(`${apiUrl}api/account/securesignin`))!;
}

// A session that ends without a log-out, as after a 401, leaves all that it had.
beforeEach(async () => {
  storedTexts.clear();
  await signInAt(SERVER_URL, () => signInAnswer());
});

test("another organisation's server gets neither token of the last session, now or at the next start", async () => {
  const request = await signInAt(OTHER_SERVER, noConnection);
  expect(request.headers.has('Access-Token')).toBe(false);
  expect(await RefreshTokenStore.getRefreshToken()).toBeNull();
});

test("a sign-in that doesn't reach the same server leaves the stored session", async () => {
  await signInAt(SERVER_URL, noConnection);
  expect(await RefreshTokenStore.getRefreshToken()).toBe('refresh-1001');
});

test("the next user doesn't see what was fetched for the last", async () => {
  AppConfig.setSkillScores([{ skillId: 1, skillScore: 80 }]);
  AppConfig.setLiveEventsUrl(`${SERVER_URL}events`);
  await signInAt(OTHER_SERVER, () => signInAnswer({ user: { dbPointer: 'other' } }));
  expect([AppConfig.getSkillScores(), AppConfig.getLiveEventsUrl()]).toEqual([undefined, '']);
});
