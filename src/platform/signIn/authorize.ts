import { OVER_THE_APP } from '@/platform/links/browserTab';

import type { Authorize } from './OpenId';

export const authorize: Authorize = async ({ provider, clientId, redirectUri = '', scopes }) => {
  const { AuthRequest, exchangeCodeAsync, Prompt } =
    require('expo-auth-session') as typeof import('expo-auth-session');
  const endpoints = { authorizationEndpoint: `${provider}/authorize`, tokenEndpoint: `${provider}/token` };

  // The browser remembers who signed in last, and phones are shared: choosing an account must not be enough. Only iOS
  // has a private session besides.
  const request = new AuthRequest({ clientId, redirectUri, scopes, prompt: Prompt.Login });
  const result = await request.promptAsync(endpoints, { preferEphemeralSession: true, ...OVER_THE_APP });
  if (result.type === 'error') throw result.error ?? new Error('The provider refused the sign-in.');
  if (result.type !== 'success') return 'cancelled';

  const code = result.params.code ?? '';
  const extraParams = { code_verifier: request.codeVerifier ?? '' };
  return exchangeCodeAsync({ clientId, redirectUri, code, extraParams }, endpoints);
};
