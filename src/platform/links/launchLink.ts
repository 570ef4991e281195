import { getLinkingURL } from 'expo-linking';

import { isSignInReturn } from './isSignInReturn';

/** The link that opened the app, if one did. */
export async function getLaunchLink(): Promise<string | undefined> {
  const link = getLinkingURL();
  return link && !isSignInReturn(link) ? link : undefined;
}
