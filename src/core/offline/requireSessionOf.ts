import { RequestError } from '@/core/http/RequestError';
import { isSessionOf } from '@/core/state/accessToken';
import { session } from '@/core/state/session';
import { HTTP_STATUS_CODES } from '@/core/tables/httpStatusCodes';
import { isSignedIn } from '@/core/user/isSignedIn';

import type { Owner } from './keptWork';

/**
 * Throws where a request would not go out as this person's. That they are the user isn't enough: whoever signs in next
 * has the session's token some time before they are.
 */
export function requireSessionOf(owner: Owner) {
  const { isOnline, userToken } = session;
  if (!isOnline) throw new RequestError('offline');
  if (!isSignedIn(owner) || !userToken || !isSessionOf(userToken))
    throw new RequestError('refused', { status: HTTP_STATUS_CODES.UNAUTHORIZED });
}
