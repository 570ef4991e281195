import type { SignInRequest } from '@/core/user/SignInRequest';

/** What the server wants beside a token or a code. */
export const signOnFields = (): SignInRequest => ({ uniqueID: Date.now(), referrer: '', isFromMobile: true });
