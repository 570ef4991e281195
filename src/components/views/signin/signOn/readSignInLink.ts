import { AppConfig } from '@/core/AppConfig';
import { afterLast, before } from '@/core/base/StringUtils';
import { isMeetingLink, isSignInPage, isWebLink, mayCarrySignInToken } from '@/core/config/linkHosts';
import type { SignInRequest } from '@/core/user/SignInRequest';
import { getDeepLinkParamsFromUrl } from '@/models/links/getDeepLinkParamsFromUrl';
import { getUrlRouteType } from '@/models/links/getUrlRouteType';

type SignInLink =
  | { kind: 'token'; token: string; target?: SignInRequest }
  | { kind: 'classroom'; sessionId: string }
  | { kind: 'guest'; sessionToken: string }
  | { kind: 'signInPage' | 'meeting' | 'reset' | 'webApp' | 'nothing' };

/** So MainActivity (scripts/native/kotlin.mjs) hands on a sign-in token that another Android app has sent. */
const LAUNCH_TOKEN = 'authTokenKey://auth/';

export const isClassroomLink = (address: string) =>
  address.includes('classroom/liveprovider/getmeetinglink/');

/** What a link asks of the sign-in screen. One that the server has answered may carry a token from any host. */
export function readSignInLink(address: string, isFromServer = false): SignInLink {
  if (address.startsWith(LAUNCH_TOKEN)) {
    // An edition that expects none starts as ever.
    if (AppConfig.getAuthTokenKey() !== 'authTokenKey') return { kind: 'webApp' };
    return { kind: 'token', token: address.slice(LAUNCH_TOKEN.length) };
  }
  if (!isWebLink(address)) {
    const token = before(afterLast(address, '://').split('auth/')[1] ?? '', '?');
    return token ? { kind: 'token', token, target: getDeepLinkParamsFromUrl(address) } : { kind: 'nothing' };
  }
  if (isSignInPage(address)) return { kind: 'signInPage' };
  if (isMeetingLink(address)) return { kind: 'meeting' };
  if (isClassroomLink(address)) return { kind: 'classroom', sessionId: afterLast(address, '/') };

  const token = AppConfig.getAuthToken(address);
  if (token && (isFromServer || mayCarrySignInToken(address))) return { kind: 'token', token };
  const { isResetPassword, isGuestUrl } = getUrlRouteType(address);
  if (isResetPassword) return { kind: 'reset' };
  if (!isGuestUrl) return { kind: 'webApp' };
  // All that follows the session's id: Base64 can hold "/".
  const afterId = address.replace(/^.*?\/livesession\/.*?\d\//s, '');
  return { kind: 'guest', sessionToken: before(afterId, /[?#]/) };
}
