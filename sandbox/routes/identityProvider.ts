import { html } from 'hono/html';
import { createHash, createHmac, randomUUID } from 'node:crypto';

import { edition } from '../edition';
import { refuse } from '../server/failures';
import { routeGroup } from '../server/routeGroup';

const ENDPOINTS = '/identity/:tenant/oauth2/v2.0';
const TOKEN_SECONDS = 3600;

/** Has an account with the provider, and none with the organisation. */
const STRANGER = { name: 'Sam Visitor', email: 'sam@elsewhere.example' };

const CLIENT_OF_TENANT: Record<string, string | undefined> = {
  [edition.MSAL_TENANT_ID]: edition.MSAL_CLIENT_ID,
  google: edition.GOOGLE_ANDROID_CLIENT_ID,
};

/** The phones' two addresses, and the browser's page on any port of this machine. */
const isRegistered = (redirectUri: string) =>
  redirectUri === `msauth.${edition.IOS_APP_ID}://auth` ||
  redirectUri === `msauth://${edition.APP_ID}/${encodeURIComponent(edition.MSAL_SIGNATURE_HASH)}` ||
  /^http:\/\/(localhost|127\.0\.0\.1)(:\d+)?\/signed-in\.html$/.test(redirectUri);

function tokenOf(claims: object) {
  const parts = [{ alg: 'HS256', typ: 'JWT' }, claims];
  const signed = parts.map((part) => Buffer.from(JSON.stringify(part)).toString('base64url')).join('.');
  return `${signed}.${createHmac('sha256', edition.KEY).update(signed).digest('base64url')}`;
}

/** An OpenID provider (code with PKCE) in place of Microsoft's, and in the browser of Google's. It asks for no password. */
export const identityProvider = routeGroup();

identityProvider.get(`${ENDPOINTS}/authorize`, (c) => {
  const { client_id: clientId, redirect_uri: redirectUri = '', state = '', ...query } = c.req.query();
  const challenge = query.code_challenge_method === 'S256' && query.code_challenge;
  if (!clientId || clientId !== CLIENT_OF_TENANT[c.req.param('tenant')]) refuse(400, 'Unknown client.');
  if (!isRegistered(redirectUri)) refuse(400, 'The redirect address is not registered.');
  if (query.response_type !== 'code' || !challenge) refuse(400, 'Only codes with PKCE are given out.');

  const { users, signInCodes } = c.var.records;
  const backWith = (answer: Record<string, string>) =>
    `${redirectUri}?${new URLSearchParams({ ...answer, state })}`;
  const people = users
    .filter(({ email }) => email)
    .map(({ firstName, lastName, email }) => ({ name: `${firstName} ${lastName}`, email }));

  const accounts = [...people, STRANGER].map(({ name, email }) => {
    const code = randomUUID();
    signInCodes.set(code, { name, email, clientId, redirectUri, challenge, scope: query.scope ?? '' });
    return html`<a href="${backWith({ code })}"><b>${name}</b> ${email}</a>`;
  });

  return c.html(
    html`<!doctype html>
      <html lang="en">
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>Choose an account</title>
        <style>
          body {
            max-width: 420px;
            margin: auto;
            padding: 16px;
            font: 15px/1.4 system-ui;
            color: #3a4449;
          }
          a {
            display: block;
            padding: 12px 0;
            border-top: 1px solid #dde1e3;
            color: inherit;
            text-decoration: none;
          }
          b {
            display: block;
          }
        </style>
        <h1>Choose an account</h1>
        ${accounts}
        <a href="${backWith({ error: 'access_denied' })}">Cancel</a>
      </html>`,
  );
});

identityProvider.post(`${ENDPOINTS}/token`, async (c) => {
  const form = Object.fromEntries(new URLSearchParams(await c.req.text()));
  const { signInCodes } = c.var.records;
  const granted = signInCodes.get(form.code ?? '');
  signInCodes.delete(form.code ?? '');

  const isGood =
    form.grant_type === 'authorization_code' &&
    form.client_id === granted?.clientId &&
    form.redirect_uri === granted?.redirectUri &&
    createHash('sha256')
      .update(form.code_verifier ?? '')
      .digest('base64url') === granted?.challenge;
  if (!granted || !isGood) return c.json({ error: 'invalid_grant' }, 400);

  const { name, email, clientId, scope } = granted;
  const exp = Math.floor(Date.now() / 1000) + TOKEN_SECONDS;
  const person = { aud: clientId, tid: c.req.param('tenant'), sub: email, name, email, exp };
  return c.json({
    token_type: 'Bearer',
    expires_in: TOKEN_SECONDS,
    scope,
    access_token: tokenOf({ ...person, unique_name: email }),
    id_token: scope.split(' ').includes('openid')
      ? tokenOf({ ...person, preferred_username: email })
      : undefined,
  });
});
