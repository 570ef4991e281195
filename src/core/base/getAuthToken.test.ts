import { getAuthToken } from './getAuthToken';

test.each([
  ['https://acme.test/auth/abc/', 'abc'],
  ['https://acme.test/#/auth/a%2Fb%3D/module/7?x=1', 'a/b='],
  ['https://acme.test/oauth/auth/abc/', 'abc'],
  ['https://acme.test/oauth/abc/', ''],
  ['https://acme.test/auth/', ''],
  ['https://acme.test/auth/abc', ''],
  ['https://acme.test/auth/abc?next=/home/', ''],
  ['https://acme.test/auth/%E0/', ''],
])('the token of %s is "%s"', (url, expected) => {
  expect(getAuthToken(url)).toBe(expected);
});
