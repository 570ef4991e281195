import { DEVICE, testClient } from '../../testClient';

const TODO = '/api/module/getPagedToDoList';

test.each([
  [{ userName: 'Asha', password: 'asha1234' }, true],
  [{ userName: 'asha', password: 'wrong' }, false],
  [{ clientIdentifier: 'ACME' }, true],
  [{ clientIdentifier: 'other' }, false],
  [{}, false],
])('the server is named to %j: %s', async (request, isAuthenticated) => {
  const { body } = await testClient().post('/auth/getAuthUrl', request);
  expect(body.isAuthenticated).toBe(isAuthenticated);
  expect(body.apiUrl).toBe(isAuthenticated ? 'http://sandbox.test:4321/' : undefined);
});

test.each([
  ['the password', { Password: 'asha1234' }, true],
  // openssl enc -aes-128-cbc -nopad over the password and eight zero bytes
  ['the encrypted password', { Password: 'Dw/52gfb8JJW+149SbU6vw==', authManager: '5' }, true],
  ['a clear password where an encrypted one is due', { Password: 'asha1234', authManager: 5 }, false],
  ["another user's password", { Password: 'tara1234' }, false],
  ['no password', { Password: '' }, false],
  ['a name that somebody has vouched for', { Password: '', authManager: 10000 }, true],
  ['another organisation', { Password: 'asha1234', clientIdentifier: 'other' }, false],
])('signing in with %s', async (_, request, authResult) => {
  const { body } = await testClient().sendCredentials({ UserName: 'asha', ...request });
  expect(body).toMatchObject({ authResult, authFailureReasonCode: authResult ? 0 : 1 });
  expect('accessToken' in body).toBe(authResult);
});

test('the answer names the address by which the sandbox was reached, and never the password', async () => {
  const answer = await testClient().signIn();
  const addresses = JSON.stringify(answer).match(/(https?:\/\/|\{sandbox)[^/]*/g);
  expect(new Set(addresses)).toEqual(new Set(['http://sandbox.test:4321']));
  expect(JSON.stringify(answer)).not.toContain('asha1234');
});

test('a refresh token outlives an expired session, but not a log-out', async () => {
  const { sandbox, get, post, signIn } = testClient();
  const refresh = (stringParameter: string) =>
    post('/api/account/refreshToken', { stringParameter, uniqueID: 1, ...DEVICE });

  const expired = await signIn();
  sandbox.orders.expireSessions();
  expect((await get(TODO)).status).toBe(401);
  const { accessToken } = (await refresh(expired.refreshToken)).body.authResponse;
  expect((await get(TODO, { headers: { 'Access-Token': accessToken } })).status).toBe(200);

  const loggedOut = await signIn();
  await post('/api/system/updateUserSession', { isLoggedOut: false, lastLoggedinMode: 2 });
  expect((await get(TODO)).status).toBe(200);
  await post('/api/system/updateUserSession', { isLoggedOut: true, lastLoggedinMode: 2 });
  expect((await get(TODO)).status).toBe(401);
  expect((await refresh(loggedOut.refreshToken)).status).toBe(401);
});

test("the chosen language is there at the user's next sign-in, and nobody else's", async () => {
  const { post, signIn } = testClient();
  await signIn();
  await post('/api/user/updateUserLanguage', { language: 'fr' });
  expect((await signIn()).authenticatedUser.userPreferredLanguage).toBe('fr');
  expect((await signIn('mateo')).authenticatedUser).toMatchObject({
    userPreferredLanguage: 'en',
    hasReportees: true,
  });
});
