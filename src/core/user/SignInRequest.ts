import type { DeepLinkParams } from '@/models/links/DeepLinking';

/**
 * One wish to sign in. Which fields it has decides how: a refresh token, a sign-on token, an OAuth code,
 * else name and password. The link's fields say which screen opens afterwards.
 */
export interface SignInRequest extends DeepLinkParams {
  username?: string;
  password?: string;
  refreshToken?: string;
  /** A single sign-on token or a user reference, from a link or a sign-in page. */
  stringParameter?: string;
  /** The organisation's own sign-in page issued the token: no outside service is asked about it. */
  isTovrinToken?: boolean;
  oAuthToken?: string;

  /** The organisation whose server is looked up. */
  clientIdentifier?: string;
  /** The reference of a password-reset or welcome link, by which its server is looked up. */
  forgotPasswordString?: string;
  /** The organisation that the password is checked in. */
  dbPointer?: string;
  /** An `AuthManager` in place of the edition's. Never take it from a link or a page: one needs no password. */
  authManager?: number;

  /** This build is the one that the store is reviewing. */
  isReviewVersion?: boolean;
  /** Also registers the user as a guest of the live module `moduleId`. */
  isGuestLogin?: boolean;

  // Only the server reads these, beside a user reference.
  sessionId?: number | string;
  uniqueID?: number;
  referrer?: string;
  isFromMobile?: boolean;
}
