import { session } from './session';

/** By a renewed token, the one that its session began with. */
const firstTokens = new Map<string, string>();
const firstOf = (token: string | undefined) => token && (firstTokens.get(token) ?? token);

/** Whether the session of this token is still the running one. A renewal changes its token, not the session. */
export const isSessionOf = (token: string | undefined) => firstOf(token) === firstOf(session.accessToken);

/** Goes on with the session under its next token. */
export function renewAccessToken(token: string) {
  const first = firstOf(session.accessToken);
  if (first) firstTokens.set(token, first);
  session.accessToken = token;
}

/** A header's value as it must go out now: its caller may have taken the token before a renewal. */
export const withCurrentToken = (value: string) =>
  value && session.accessToken && isSessionOf(value) ? session.accessToken : value;
