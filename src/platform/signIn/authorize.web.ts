import type { Authorize } from './OpenId';

const WATCH_INTERVAL = 100;

const base64Url = (bytes: Uint8Array) =>
  btoa(String.fromCharCode(...bytes))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '');

const randomText = () => base64Url(crypto.getRandomValues(new Uint8Array(32)));

const digestOf = async (text: string) =>
  base64Url(new Uint8Array(await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text))));

/** The provider's page opens in a small window, and ends on public/signed-in.html. */
export const authorize: Authorize = async ({ provider, clientId, scopes }) => {
  // Before anything is awaited: a browser opens windows only in answer to a press.
  const page = window.open('', '_blank', 'popup,width=420,height=640');
  if (!page) throw new Error('The browser has blocked the new window.');
  page.opener = null;

  const client = { client_id: clientId, redirect_uri: `${location.origin}/signed-in.html` };
  const [state, verifier] = [randomText(), randomText()];
  const challenge = await digestOf(verifier);
  page.location.href = `${provider}/authorize?${new URLSearchParams({
    ...client,
    response_type: 'code',
    scope: scopes.join(' '),
    prompt: 'login',
    state,
    code_challenge: challenge,
    code_challenge_method: 'S256',
  })}`;

  const returned = await returnOf(page, client.redirect_uri);
  if (!returned) return 'cancelled';
  if (returned.get('state') !== state) throw new Error('The answer belongs to another sign-in.');
  if (returned.get('error') === 'access_denied') return 'cancelled';
  const code = returned.get('code');
  if (!code) throw new Error(returned.get('error_description') ?? 'The provider refused the sign-in.');

  const body = new URLSearchParams({
    ...client,
    grant_type: 'authorization_code',
    code,
    code_verifier: verifier,
  });
  const answer = await fetch(`${provider}/token`, { method: 'POST', body });
  if (!answer.ok) throw new Error(`The provider answered with ${answer.status}.`);
  const tokens = (await answer.json()) as { access_token?: string; id_token?: string };
  return { accessToken: tokens.access_token, idToken: tokens.id_token };
};

/** The query that the window comes back with; nothing when it is closed before. */
async function returnOf(page: Window, returnPage: string) {
  while (!page.closed) {
    const address = addressOf(page);
    if (address.startsWith(`${returnPage}?`)) {
      page.close();
      return new URL(address).searchParams;
    }
    await new Promise((resolve) => setTimeout(resolve, WATCH_INTERVAL));
  }
}

/** A window hides its address while it is on another site. */
function addressOf(page: Window) {
  try {
    return page.location.href;
  } catch {
    return '';
  }
}
