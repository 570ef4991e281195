import { setApiUrl } from '@/core/config/addresses';
import { setMicroServiceApis } from '@/core/config/microServices';
import { setModularMonolithApiList } from '@/core/config/modularRouting';
import { session } from '@/core/state/session';
import { ApplicationSettingIds } from '@/core/tables/applicationSettingIds';
import { MICRO_SERVICE_CONFIG_KEYS } from '@/core/tables/microServiceKeys';
import type { AuthResponse, UserRecord } from '@/core/user/AuthResponse';
import { createAuthenticatedUserFromServerResponse } from '@/core/user/createAuthenticatedUser';

export const SERVER_URL = 'https://acme.test/';
export const ACCESS_TOKEN = 'access-1001';

export interface SignInChoices {
  appEntitlements?: object;
  webEntitlements?: object;
  /** By setting id. A text is sent as it is, anything else as JSON. */
  settings?: Record<number, unknown>;
  user?: UserRecord;
}

/** The server's answer for Asha of "acme". COACHING is at https://acme.test/svc/coaching/, and so on. */
export function signInAnswer({
  appEntitlements,
  webEntitlements,
  settings,
  user,
}: SignInChoices = {}): AuthResponse {
  const entitlements = (appEntitlements || webEntitlements) && {
    [ApplicationSettingIds.CLIENT_ENTITLEMENTS]: { appEntitlements, webEntitlements },
  };
  const services = Object.entries(MICRO_SERVICE_CONFIG_KEYS).map(([key, type]) => {
    const pathsBringTheSlash = type === 'SEARCH_SERVICE' || type === 'OJT';
    return [
      key,
      `${SERVER_URL}svc/${type.toLowerCase().replaceAll('_', '-')}${pathsBringTheSlash ? '' : '/'}`,
    ];
  });
  return {
    authResult: true,
    accessToken: ACCESS_TOKEN,
    refreshToken: 'refresh-1001',
    isUserOnboarded: true,
    msvcConfig: Object.fromEntries(services),
    authenticatedUser: {
      userId: 1001,
      userName: 'asha',
      firstName: 'Asha',
      lastName: 'Rao',
      email: 'asha@example.com',
      organizationName: 'Acme',
      dbPointer: 'acme',
      clientSegment: 'Corporate',
      contexts: '[2]',
      applicationSettings: Object.entries({ ...entitlements, ...settings }).map(([id, value]) => ({
        settingId: Number(id),
        settingValue: typeof value === 'string' ? value : JSON.stringify(value),
      })),
      ...user,
    },
  };
}

/** Leaves the app as a sign-in does, without a request. */
export function signIn(choices: SignInChoices = {}) {
  const answer = signInAnswer(choices);
  setApiUrl({
    apiUrl: SERVER_URL,
    webUrl: `${SERVER_URL}web/`,
    calmoriaUrl: `${SERVER_URL}calmoria/`,
    calmoriaWebUrl: `${SERVER_URL}calmoria-web/`,
  });
  session.accessToken = answer.accessToken;
  setMicroServiceApis(answer.msvcConfig);
  setModularMonolithApiList([]);
  return createAuthenticatedUserFromServerResponse(answer);
}
