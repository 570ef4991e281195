import { buildSettings } from '@/core/state/buildSettings';

import { readSignInLink } from './readSignInLink';

beforeAll(() => {
  Object.assign(buildSettings, {
    APP_LINK_URL: 'learn.example',
    SIGN_IN_PAGE_URL: 'https://login.example',
    MEETING_SERVICE_DOMAIN: 'meet.example',
  });
});

test.each([
  ['https://acme.learn.example/auth/a%2Bb/?x=/module/7', { kind: 'token', token: 'a+b' }],
  [
    'tovrin://auth/abc?to=/module/7',
    { kind: 'token', token: 'abc', target: expect.objectContaining({ moduleId: '7' }) },
  ],
  ['tovrin://auth/', { kind: 'nothing' }],
  ['', { kind: 'nothing' }],
  ['https://learn.example.evil.test/auth/abc/', { kind: 'webApp' }],
  ['https://login.example/start?auth/abc/', { kind: 'signInPage' }],
  ['https://evil.test/?https://login.example/', { kind: 'webApp' }],
  ['https://us.meet.example/j/1', { kind: 'meeting' }],
  ['https://evil.test/.meet.example/', { kind: 'webApp' }],
  ['https://learn.example/classroom/liveprovider/getmeetinglink/77', { kind: 'classroom', sessionId: '77' }],
  ['https://learn.example/#!/passwordreset/ref', { kind: 'reset' }],
  [
    'https://learn.example/#!/l/module/join/livesession/104/eyJ/Pw==?from=mail',
    { kind: 'guest', sessionToken: 'eyJ/Pw==' },
  ],
])('"%s" is read', (address, link) => {
  expect(readSignInLink(address)).toEqual(link);
});

test.each([
  ['authTokenKey', { kind: 'token', token: 'a/b://auth/c?d' }],
  [undefined, { kind: 'webApp' }],
])("with AUTH_TOKEN_KEY %s, another Android app's token is read as %j", (AUTH_TOKEN_KEY, link) => {
  Object.assign(buildSettings, { AUTH_TOKEN_KEY });
  expect(readSignInLink('authTokenKey://auth/a/b://auth/c?d')).toEqual(link);
});

test('an address that the server has answered carries its token from any host', () => {
  expect(readSignInLink('https://other.test/auth/abc/', true)).toEqual({ kind: 'token', token: 'abc' });
});
