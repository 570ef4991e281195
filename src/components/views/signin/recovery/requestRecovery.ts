import { adoptServer, dropAccessToken } from '@/components/views/signin/engine/getAuthUrl';
import { AppConfig } from '@/core/AppConfig';
import { requestJson } from '@/core/http/requestJson';
import type { AuthResponse, AuthUrlResponse } from '@/core/user/AuthResponse';
import { OtpAuthHelper } from '@/core/user/OtpAuthHelper';

/** One of `userName` and `email` is empty. So is `clientIdentifier` where no organisation was chosen. */
export interface Account {
  userName: string;
  email: string;
  clientIdentifier: string;
}

/**
 * Asks the account's server to send reset instructions. Resolves with an answer only where a one-time password
 * comes first: an unknown account ends like a known one, so that nobody learns which exist.
 */
export async function requestRecovery(account: Account, signal?: AbortSignal) {
  dropAccessToken();
  const clientIdentifier = getClientIdentifier(account);

  if (AppConfig.isSpecific()) await adoptServer({}, signal);
  else {
    const server = await getURLFromAuthService(account, signal);
    if (!server.isAuthenticated) return undefined;
    await adoptServer(server, signal);
  }

  const answer = await sendCredentialsToUser({ ...account, clientIdentifier }, signal);
  if (answer === undefined) throw new Error('The recovery was answered with nothing.');
  return OtpAuthHelper.isOtpAuthAvailable(answer) ? answer : undefined;
}

const getClientIdentifier = ({ clientIdentifier }: Account) =>
  clientIdentifier || (AppConfig.isSpecific() ? AppConfig.getDbPointer() : '');

const getURLFromAuthService = ({ userName, email, clientIdentifier }: Account, signal?: AbortSignal) =>
  requestJson<AuthUrlResponse>(AppConfig.getForgotPassUrl(), {
    method: 'POST',
    // This service alone spells it with a small p.
    body: { userName, email, dbpointer: clientIdentifier },
    signal,
  });

const sendCredentialsToUser = (body: Account, signal?: AbortSignal) =>
  requestJson<AuthResponse | undefined>(AppConfig.getApiUrl('api/account/secureRecoverPassword'), {
    method: 'POST',
    body,
    isAnonymous: true,
    signal,
  });
