import { AppConfig } from '@/core/AppConfig';

import { dropAccessToken } from './getAuthUrl';
import { post } from './post';

/** Who has this e-mail address; null or no name for nobody. Like the next, it rejects with a `RequestError`. */
export const getUserByEmail = (email: string) => ask<{ userName?: string }>('getUserByEmail', email);

/** A sign-in link for this user. */
export const getAuthenticatedUrlForUser = (userName = '') =>
  ask<{ mobileUrl?: string }>('getAuthenticatedUrlForUser', userName);

/** Only an edition for one organisation has a server to ask. */
function ask<Answer>(question: string, stringParameter: string) {
  dropAccessToken();
  AppConfig.setApiUrl({});
  const headers = [{ name: 'Calmoria-Api-Token', value: AppConfig.getCalmoriaApiToken() }];
  return post<Answer | null | undefined>(
    AppConfig.getApiUrl(`api/calmoria/${question}`),
    { stringParameter },
    { headers },
  );
}
