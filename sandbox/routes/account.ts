/*
 * Serves the session's keep-alive and log-out, the choice of a role and the user's language.
 * Changes go straight to the session and user objects that the request carries.
 */
import { checkedBody, is } from '../server/checkedBody';
import { jsonBody, refuse } from '../server/failures';
import { routeGroup } from '../server/routeGroup';

export const account = routeGroup();

/** The keep-alive and the log-out. */
account.post('/api/system/updateUserSession', async (c) => {
  const { isLoggedOut, lastLoggedinMode } = await checkedBody(c, {
    isLoggedOut: is.flag,
    lastLoggedinMode: is.number,
  });
  // This comes before the log-out, so a request with a role that the user lacks leaves the session
  // as it was.
  if (!c.var.user.contexts.includes(lastLoggedinMode)) refuse(403, "You don't have this role.");
  if (isLoggedOut) c.var.session.state = 'loggedOut';
  return c.json(true);
});

/** A user with several roles says in which one this session runs. */
account.post('/api/account/updateUserSession', async (c) => {
  const { lastLoggedInMode } = await checkedBody(c, {
    lastLoggedInMode: is.number,
    isLoggedOut: is.exactly(false),
  });
  if (!c.var.user.contexts.includes(lastLoggedInMode)) refuse(403, "You don't have this role.");
  return c.json(true);
});

account.post('/api/user/updateUserLanguage', async (c) => {
  const { language } = await jsonBody<{ language: string }>(c);
  // An empty language is refused as well, before the assignment, so the old preference survives.
  c.var.user.userPreferredLanguage = language || refuse(400, 'The language is missing.');
  return c.json({ language });
});
