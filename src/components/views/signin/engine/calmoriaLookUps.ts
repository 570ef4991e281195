import { AppConfig } from '@/core/AppConfig';
import { USER_AGENT } from '@/core/tables/userAgent';

import { post } from './post';

/** Who has this e-mail address; null or no name for nobody. Like the next, it rejects with a `RequestError`. */
export const getUserByEmail = (email: string) => ask<{ userName?: string }>('getUserByEmail', email);

/** A sign-in link for this user. */
export const getAuthenticatedUrlForUser = (userName = '') =>
  ask<{ mobileUrl?: string }>('getAuthenticatedUrlForUser', userName);

/**
 * Only an edition for one organisation has a server to ask. The session's token stays out of it, and where it is: an
 * earlier press may be signing the user in at this moment.
 */
function ask<Answer>(question: string, stringParameter: string) {
  AppConfig.setApiUrl({});
  const headers = [
    { name: 'Calmoria-Api-Token', value: AppConfig.getCalmoriaApiToken() },
    { name: 'User-Agent', value: USER_AGENT },
  ];
  return post<Answer | null | undefined>(
    AppConfig.getApiUrl(`api/calmoria/${question}`),
    { stringParameter },
    { headers, isAnonymous: true },
  );
}
