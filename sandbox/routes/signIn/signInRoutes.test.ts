import { edition } from '../../edition';
import { DEVICE, testClient } from '../../testClient';

function client() {
  const base = testClient();
  const account = (path: string, body: object) => base.post(`/api/account/${path}`, body);
  return {
    ...base,
    account,
    orders: base.sandbox.orders,
    step: (path: string, { intermediateToken }: { intermediateToken: string }) =>
      base.get(`/api/account/${path}`, { headers: { intermediateaccesstoken: intermediateToken } }),
    signOn: (stringParameter: string) =>
      account('fetchAuthTypeInfoFromUserRef', { stringParameter, ...DEVICE }),
    reset: (reference: string, password: string) =>
      account('resetPassword', { userInfo: decodeURIComponent(reference), password }),
  };
}

const tokenIn = (link: string) => /\/auth\/(.+)\/$/.exec(link)![1]!;
const endOf = (link: string) => link.split('/').at(-1)!;

test('a sign-in that lacks a field is refused, and a barred account with its code', async () => {
  const { orders, sendCredentials, signIn } = client();
  expect(await sendCredentials({ UserName: 'asha', Password: 'asha1234', deviceId: undefined })).toEqual({
    status: 400,
    body: { message: 'Missing or wrong: deviceId.' },
  });
  orders.changeUser('kenji', { failureCode: 8 });
  expect(await signIn('kenji')).toEqual({ authResult: false, authFailureReasonCode: 8 });
});

test('a second factor opens one session, and only after the code that was sent', async () => {
  const { signIn, step } = client();
  const answer = await signIn('kenji');
  expect([answer.authResult, answer.accessToken, answer.authenticatedUser]).toEqual([
    true,
    undefined,
    undefined,
  ]);
  expect((await step('sendOTP', { intermediateToken: '' })).status).toBe(401);
  expect((await step('validateOTP/2468', answer)).body.error).toBe(true);
  await step('sendOTP', answer);
  expect((await step('finalizeAuthentication', answer)).status).toBe(403);
  expect((await step('validateOTP/2468', answer)).body.hasSession).toBe(true);
  expect((await step('finalizeAuthentication', answer)).body.accessToken).toMatch(/^access/);
  expect((await step('finalizeAuthentication', answer)).status).toBe(401);
});

test('codes are counted: three resends, and no fifth guess', async () => {
  const { signIn, step } = client();
  const answer = await signIn('kenji');
  const errors = [];
  for (const path of ['sendOTP', ...Array(4).fill('resendOTP')])
    errors.push((await step(path, answer)).body.errorStatusCode);
  expect(errors).toEqual([undefined, undefined, undefined, undefined, 1003]);
  for (const code of ['1', '2', '3', '4', '2468'])
    expect((await step(`validateOTP/${code}`, answer)).body.error).toBe(true);
});

test('the default password opens no session until it is changed for a good one', async () => {
  const { signIn, step, reset } = client();
  const answer = await signIn('diego');
  expect((await reset(answer.passwordResetData, 'Welcome@Acme')).body.errorCode).toBe(
    'FEQ_PasswordReset_001',
  );
  expect(await reset(answer.passwordResetData, 'short')).toMatchObject({
    status: 400,
    body: { errorCode: '' },
  });
  expect((await step('finalizeAuthentication', answer)).status).toBe(403);
  await reset(answer.passwordResetData, 'my own password');
  expect((await step('finalizeAuthentication', answer)).body.accessToken).toMatch(/^access/);
  expect((await reset(answer.passwordResetData, "a thief's password")).status).toBe(400);
});

test("recovery doesn't tell who has an account, and by a code it opens no session", async () => {
  const { account, step, reset } = client();
  const recover = async (userName: string) =>
    (await account('secureRecoverPassword', { userName, email: '', clientIdentifier: '' })).body;
  expect(await recover('asha')).toEqual(await recover('nobody'));

  const answer = await recover('kenji');
  await step('sendOTP', answer);
  const { data } = (await step('validateOTP/2468', answer)).body;
  expect((await reset(data, 'my own password')).body).toBe(true);
  expect((await step('finalizeAuthentication', answer)).status).toBe(403);
});

test('a link is good once, for its own purpose, and until it expires', async () => {
  const { orders, account, signOn } = client();
  const token = tokenIn(orders.signInLink('mateo'));
  expect((await signOn(token)).body.authResponse.authenticatedUser.userName).toBe('mateo');
  expect(await signOn(token)).toEqual({ status: 400, body: { message: expect.stringContaining('used') } });
  expect((await signOn(orders.signInToken('asha', 'externalSignOn'))).status).toBe(400);

  const authRef = endOf(orders.welcomeLink());
  const validate = async (authRef: string) => (await account('validateWelcomeEmailLink', { authRef })).body;
  expect(await validate(authRef)).toEqual({ isValid: true });
  expect((await validate(decodeURIComponent(authRef))).message).toBe('Invalid Link');
  orders.expireTokens();
  expect(await validate(authRef)).toEqual({ message: 'Link Expired', errorCode: '' });
});

test("another service's token names its user once", async () => {
  const { orders, account, get, post } = client();
  const data = orders.signInToken('tara', 'externalSignOn');
  const signOn = async () => (await post('/partner/signOn', { data, dbPointer: 'acme' })).body;
  expect(JSON.parse((await signOn()).data)).toMatchObject({ userIdentifier: 'tara', dbPointer: 'acme' });
  expect((await signOn()).status).toBe(false);

  const headers = { Authorization: orders.signInToken('tara', 'hrToken') };
  const check = async () => (await get('/hr/checkToken', { method: 'POST', headers })).body;
  expect([await check(), await check()]).toEqual([{ UniqueId: 'tara' }, '']);

  const request = {
    authCode: orders.signInToken('tara', 'oAuthCode'),
    clientIdentifier: '',
    uniqueID: 1,
    ...DEVICE,
  };
  const redirectUri = 'http://localhost:4000/brevantaassetspublic/ScromPlayer/vevovorurez.html';
  const exchange = () => account('performOAuth', { ...request, redirectUri });
  expect((await account('performOAuth', { ...request, redirectUri: 'http://other.test/' })).status).toBe(400);
  expect((await exchange()).body.authResult).toBe(true);
  expect((await exchange()).body.authResult).toBe(false);
});

test('the guest password signs a guest in, and never a colleague', async () => {
  const { orders, account, signOn } = client();
  const { clientIdentifier, moduleId, liveSessionId } = JSON.parse(atob(endOf(orders.guestLink())));
  const register = (userName: string, password = edition.GUEST_PASSWORD) =>
    account('registerAndGetGuestUrl', {
      ...{ userName, password, firstName: 'Ines', lastName: '', email: userName },
      ...{ dbPointer: clientIdentifier, moduleId, sessionId: liveSessionId },
      ...{ authType: 3, contexts: '[2]', isIOS: false, isMobileDevice: false, userStatus: 4 },
    });
  const { guestUrl } = (await register('Ines@example.org')).body;
  expect((await signOn(tokenIn(guestUrl))).body.authResponse.authenticatedUser.userStatus).toBe(4);
  expect((await register('ines@example.org', 'a guess')).status).toBe(400);
  expect((await register('mateo')).body.guestUrl).not.toContain('auth/');
});

test.each([
  ['getUserByEmail', 'Asha@example.com', edition.API_TOKEN, { status: 200, body: { userName: 'asha' } }],
  ['getUserByEmail', 'nobody@example.com', edition.API_TOKEN, { status: 200, body: null }],
  ['getUserByEmail', 'asha@example.com', 'a guess', { status: 401 }],
  ['getAuthenticatedUrlForUser', 'asha', 'a guess', { status: 401 }],
])('%s of %s with the API token %s', async (path, stringParameter, token, answer) => {
  expect(
    await client().post(`/api/calmoria/${path}`, { stringParameter }, { 'Calmoria-Api-Token': token }),
  ).toMatchObject(answer);
});

test('a new mobile number is saved only after its code', async () => {
  const { get, post, signIn } = client();
  const { authenticatedUser } = await signIn();
  const save = () =>
    post('/api/user/saveBasicUserDetails', { ...authenticatedUser, mobileNumber: '919811111111' });
  const verify = async (code: string) =>
    (await get(`/svc/notification/sms/otp-for-two-factor-auth/${code}/verify`)).body.type;

  await get('/svc/notification/sms/919811111111/otp-for-two-factor-auth', { method: 'POST' });
  expect(await verify('1111')).toBe('error');
  expect((await save()).status).toBe(400);
  expect(await verify('2468')).toBe('success');
  expect((await save()).status).toBe(200);
});

test('the sign-on page answers at the start pages that exist, and at no other', async () => {
  const { get } = client();
  expect((await get('/SSO/saml/init/115')).body).toContain('tovrin_authToken');
  for (const id of [65, 640]) expect((await get(`/SSO/saml/init/${id}`)).status).toBe(404);
});
