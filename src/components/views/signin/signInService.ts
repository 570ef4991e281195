import { AppConfig } from '@/core/AppConfig';
import { RequestError, requestJson } from '@/core/http/requestJson';
import type { FailureCode } from '@/core/state/loginDetails';
import { LocalStorage } from '@/core/storage/LocalStorage';
import { HTTP_STATUS_CODES } from '@/core/tables/httpStatusCodes';
import type { AuthResponse, AuthUrlResponse } from '@/core/user/AuthResponse';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import { getDeviceId } from '@/platform/device/deviceId';
import { deviceInfo } from '@/platform/device/deviceInfo';

import { forgetSession, storedAuthUrl } from './storedSession';

export type SignInRequest = { username: string; password: string } | { refreshToken: string };

/** The server has answered, and the answer is no. */
export class SignInRefused extends Error {
  constructor(readonly failureCode: FailureCode) {
    super(`Sign-in refused with code ${failureCode}`);
  }
}

const NO_MATCH = 1;
const OUTSIDE_CORPORATE_NETWORK = 12;
// Nobody stands before a locked form for longer.
const TIME_LIMIT_MS = 30_000;

const post = <Answer>(url: string, body: object) =>
  requestJson<Answer>(url, { method: 'POST', body, suppressEvents: true, timeout: TIME_LIMIT_MS });

/** Settles which server the user's organisation has, and keeps that for the next start. */
export async function findServer(request: SignInRequest) {
  // What an earlier session has left, in memory or in the store, must not reach another organisation's server.
  if ('password' in request) AppConfig.storeUserToken(undefined);
  const answer = await askForServer(request);
  if (answer.apiUrl !== (await storedAuthUrl())?.apiUrl) await forgetSession();
  AppConfig.setApiUrl(answer);
  await LocalStorage.setItemPromise(LocalStorage.keys.keyAuthUrl, JSON.stringify(answer));
}

async function askForServer(request: SignInRequest): Promise<AuthUrlResponse> {
  if (AppConfig.isSpecific()) return {};
  if ('refreshToken' in request)
    return (await storedAuthUrl()) ?? Promise.reject(new Error('No stored server'));

  const answer = await requestJson<AuthUrlResponse>(AppConfig.getAuthUrl(), {
    method: 'POST',
    body: { userName: request.username, password: request.password },
    isAnonymous: true,
    suppressEvents: true,
    timeout: TIME_LIMIT_MS,
  });
  if (!answer.isAuthenticated) throw new SignInRefused(NO_MATCH);
  return answer;
}

/** The server's answer to a sign-in that it accepts. */
export async function requestSignIn(request: SignInRequest): Promise<AuthResponse> {
  const answer = await (
    'refreshToken' in request ? withToken(request.refreshToken) : withPassword(request)
  ).catch((error) => {
    if (!(error instanceof RequestError) || error.status < HTTP_STATUS_CODES.BAD_REQUEST) throw error;
    const isBadRequest = error.status === HTTP_STATUS_CODES.BAD_REQUEST;
    throw new SignInRefused(isBadRequest ? OUTSIDE_CORPORATE_NETWORK : error.status);
  });
  if (!answer.authResult) throw new SignInRefused(answer.authFailureReasonCode || -1);
  return answer;
}

async function withPassword({ username, password }: { username: string; password: string }) {
  const { KEY, IV } = AppConfig.EncryptionConstants;
  return post<AuthResponse>(AppConfig.getApiUrl('api/account/securesignin'), {
    UserName: username,
    Password: AppConfig.isEncryptionEnabled() ? LocalStorage.getEncryptedValue(KEY, IV, password) : password,
    Language: CurrentLanguage.languageLoginKey,
    SessionIdentifier: Date.now(),
    clientIdentifier: AppConfig.isSpecific() ? AppConfig.getDbPointer() : '',
    ...(await aboutDevice()),
  });
}

async function withToken(refreshToken: string) {
  const url = AppConfig.getApiUrl('api/account/refreshToken');
  const body = { stringParameter: refreshToken, uniqueID: Date.now(), ...(await aboutDevice()) };
  return (await post<{ authResponse: AuthResponse }>(url, body)).authResponse;
}

const aboutDevice = async () => ({
  deviceId: await getDeviceId(),
  deviceType: `${deviceInfo().brand} ${deviceInfo().model}`.trim(),
  deviceNotificationId: '',
  authManager: AppConfig.getAuthManagerType(),
});

/** Tells the server in which of several roles the user has come. */
export const enterAs = (context: number) =>
  post(AppConfig.getApiUrl('api/account/updateUserSession'), {
    lastLoggedInMode: context,
    isLoggedOut: false,
  });
