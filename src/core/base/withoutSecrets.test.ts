import { withoutSecrets } from './withoutSecrets';

const signInAnswer = JSON.stringify({ name: 'kept', user: { password: 'S3CRET' }, accessToken: 'S3CRET' });

test.each([
  ['a record', { name: 'kept', headers: [{ 'Access-Token': 'S3CRET' }], otp: ['S3CRET'] }],
  ['a JSON text', signInAnswer],
  ['a JSON text inside another', JSON.stringify({ authResponse: signInAnswer })],
  ['a JSON text that is cut off', signInAnswer.slice(0, -3)],
  ['a nested JSON text that is cut off', JSON.stringify({ authResponse: signInAnswer }).slice(0, -5)],
  ['an address', 'https://acme.test/a?refreshToken=S3CRET&name=kept&sig=S3CRET#id_token=S3CRET'],
  ['an address inside another', 'https://acme.test/a?name=kept&next=https%3A%2F%2Fb%3Ftoken%3DS3CRET'],
  ['an address in a JSON text', '{"file":"https://acme.test/kept.pdf?token=S3CRET"}'],
  ['a form', 'password=S3CRET&name=kept'],
  ['a sign-in link', 'https://acme.test/#!/auth/S3CRET/kept'],
  ['a sign-in link inside another', 'https://acme.test/kept?next=https%3A%2F%2Fb%2Fauth%2FS3CRET%2F'],
  ["a sign-in link of the app's own scheme", 'tovrin://auth/ab+/S3CRET==?name=kept'],
  ['a reset link', 'Could not open https://acme.test/#!/passwordreset/a/S3CRET== (kept)'],
  ['a welcome link', 'https://kept.test/#!/welcome/S3CRET'],
  ['a code in a path', 'https://acme.test/api/account/validateOTP/S3CRET?name=kept'],
  ['a hand-over link', 'https://kept.test/appswitch/ab+/S3CRET=='],
  ['a sign-in request', { stringParameter: 'S3CRET', authRef: 'S3CRET', authCode: 'S3CRET', name: 'kept' }],
  ['a sentence', 'Refused Bearer S3CRET.a-b, kept'],
  [
    'a list of headers',
    [
      { name: 'authToken', value: 'S3CRET' },
      { name: 'Accept', value: 'kept' },
    ],
  ],
  ['a list of headers that is cut off', '{"kept":[{"name":"Access-Token","value":"S3CRET"'],
])('secrets leave %s and the rest stays', (_, value) => {
  const logged = JSON.stringify(withoutSecrets(value));
  expect(logged).not.toContain('S3CRET');
  expect(logged).toContain('kept');
});

test('an error keeps its kind and its stack, without the secret', () => {
  const cleaned = withoutSecrets(new TypeError('Could not load https://acme.test/a?token=S3CRET'));
  expect(String(cleaned)).toBe('TypeError: Could not load https://acme.test/a?token=[hidden]');
  expect(cleaned.stack).toContain('withoutSecrets.test');
  expect(cleaned.stack).not.toContain('S3CRET');
});

test('long texts are cut, circles end, and the original is untouched', () => {
  const record: Record<string, unknown> = { page: 'x'.repeat(100_000), token: 'S3CRET' };
  record.self = record;

  expect(JSON.stringify(withoutSecrets(record)).length).toBeLessThan(5000);
  expect(record.token).toBe('S3CRET');
});
