import { createHash } from 'node:crypto';

import { edition } from '../edition';
import { testClient } from '../testClient';

const PROVIDER = `/identity/${edition.MSAL_TENANT_ID}/oauth2/v2.0`;
const client = { client_id: edition.MSAL_CLIENT_ID, redirect_uri: `msauth.${edition.IOS_APP_ID}://auth` };
const request = {
  ...client,
  response_type: 'code',
  code_challenge: createHash('sha256').update('secret').digest('base64url'),
  code_challenge_method: 'S256',
};

test.each([{ client_id: 'other' }, { redirect_uri: 'https://evil.example/' }, { code_challenge: '' }])(
  'no accounts are offered with %j',
  async (wrong) => {
    const query = new URLSearchParams({ ...request, ...wrong });
    expect((await testClient().get(`${PROVIDER}/authorize?${query}`)).status).toBe(400);
  },
);

test('a code is good once, and only with its verifier', async () => {
  const { get } = testClient();
  const page: string = (await get(`${PROVIDER}/authorize?${new URLSearchParams(request)}`)).body;
  const [first = '', second = ''] = [...page.matchAll(/code=([\w-]+)/g)].map(([, code]) => code);
  async function redeem(code: string, code_verifier: string) {
    const form = new URLSearchParams({ ...client, grant_type: 'authorization_code', code, code_verifier });
    return (await get(`${PROVIDER}/token`, { method: 'POST', body: String(form) })).status;
  }

  expect(await redeem(first, 'guess')).toBe(400);
  expect(await redeem(second, 'secret')).toBe(200);
  expect(await redeem(second, 'secret')).toBe(400);
});
