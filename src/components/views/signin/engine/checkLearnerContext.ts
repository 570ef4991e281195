import { AppConfig } from '@/core/AppConfig';
import { parseList } from '@/core/base/json';
import { AuthenticatedUser } from '@/core/user/AuthenticatedUser';
import type { AuthResponse } from '@/core/user/AuthResponse';

import { postUnread } from './post';
import { FailureCodes, SignInRefused } from './SignInRefused';

/** The app is for learners. Somebody who is more than that enters as a learner. */
export async function checkLearnerContext({ authenticatedUser }: AuthResponse, signal: AbortSignal) {
  const contexts = parseList<number>(authenticatedUser.contexts);
  if (!contexts.some(AuthenticatedUser.isLearner)) throw new SignInRefused(FailureCodes.LEARNER_ONLY);
  if (contexts.length === 1) return;

  const { LEARNER, STUDENT } = AppConfig.UserContexts;
  const isPupil = authenticatedUser.clientSegment === AuthenticatedUser.ClientSegments.K12;
  const body = { lastLoggedInMode: isPupil ? STUDENT : LEARNER, isLoggedOut: false };
  await postUnread(AppConfig.getApiUrl('api/account/updateUserSession'), body, { signal });
}
