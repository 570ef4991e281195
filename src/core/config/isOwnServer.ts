import { fetchWithin } from '@/core/base/fetchWithin';
import { isObject } from '@/core/base/json';
import { buildSettings, type WhiteLabelAppConfig } from '@/core/state/buildSettings';
import type { AuthUrlResponse } from '@/core/user/AuthResponse';
import { originOf } from '@/platform/links/originOf';

const TIME_LIMIT_MS = 10_000;

/** The same four, as editions and as the look-up service call them. */
const ADDRESSES = [
  ['SERVER', 'apiUrl'],
  ['WEBURL', 'webUrl'],
  ['CALMORIAURL', 'calmoriaUrl'],
  ['CALMORIAWEBURL', 'calmoriaWebUrl'],
] as const;

/**
 * Whether a handed-over edition sends names, passwords and tokens where its client really is: anybody who has taken
 * the cipher's key out of a copy of the app can write a link. A client that the build's own look-up service doesn't
 * know can't be checked, and passes. Rejects when the service doesn't answer.
 */
export async function isOwnServer(edition: WhiteLabelAppConfig, clientIdentifier = edition.DBPOINTER) {
  if (!clientIdentifier || !buildSettings.AUTHURL) return true;
  const known = await lookUp(buildSettings.AUTHURL, clientIdentifier);
  return ADDRESSES.every(([key, name]) => {
    const [named, real] = [edition[key], known[name]];
    return !named || !real || originOf(named) === originOf(real);
  });
}

async function lookUp(url: string, clientIdentifier: string): Promise<AuthUrlResponse> {
  const answer = await fetchWithin(TIME_LIMIT_MS, url, {
    method: 'POST',
    headers: { Accept: 'application/json', 'Content-Type': 'application/json;charset=UTF-8' },
    body: JSON.stringify({ clientIdentifier }),
  });
  if (answer.status >= 500) throw new Error(`The look-up service answered with status ${answer.status}.`);
  const addresses: unknown = await answer.json();
  return isObject(addresses) && addresses.isAuthenticated ? addresses : {};
}
