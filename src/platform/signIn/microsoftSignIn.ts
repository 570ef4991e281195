import { authorize } from '@/platform/signIn/authorize';

import { claimsOf } from './claimsOf';

export interface MicrosoftSettings {
  clientId: string;
  /** The identity platform's sign-in address, "/" and the tenant. */
  authority: string;
  redirectUri: string;
}

export interface MicrosoftAnswer {
  /** A secret: keep it out of every record. */
  accessToken: string;
  account: { username: string; identifier?: string; tenantId?: string };
}

/** Lets the user sign in at Microsoft. Rejects when that fails or is cancelled; an answer without a token is none. */
export async function signInWithMicrosoft(
  { clientId, authority, redirectUri }: MicrosoftSettings,
  scopes: string[],
): Promise<MicrosoftAnswer | undefined> {
  const tokens = await authorize({
    provider: `${authority}/oauth2/v2.0`,
    clientId,
    redirectUri,
    // These two bring the token that names the account.
    scopes: [...scopes, 'openid', 'profile'],
  });
  if (tokens === 'cancelled') throw new Error('The user cancelled the sign-in.');
  if (!tokens.accessToken) return undefined;

  const { preferred_username: username = '', oid, tid } = claimsOf(tokens.idToken);
  return { accessToken: tokens.accessToken, account: { username, identifier: oid, tenantId: tid } };
}
