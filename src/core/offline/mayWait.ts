import { isUnanswered, RequestError } from '@/core/http/RequestError';
import { HTTP_STATUS_CODES } from '@/core/tables/httpStatusCodes';
import type { AuthenticatedUser } from '@/core/user/AuthenticatedUser';

/**
 * Whether a write that has failed is to wait in the queue. What an ended session has stopped is, whoever did it. For a
 * server that is away, or a lost connection, that is only offered to those who may work offline.
 */
export const mayWait = (failure: unknown, user: AuthenticatedUser) =>
  failure instanceof RequestError &&
  (failure.status === HTTP_STATUS_CODES.UNAUTHORIZED || (isUnanswered(failure) && user.allowOffline()));
