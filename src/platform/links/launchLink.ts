import { clearInitialURL, getLinkingURL } from 'expo-linking';

import { isSignInReturn } from './isSignInReturn';

/** The link that opened the app, if one did. */
export async function getLaunchLink(): Promise<string | undefined> {
  const link = getLinkingURL();
  return link && !isSignInReturn(link) ? link : undefined;
}

/**
 * For a link that has been followed, and when the window closes. Otherwise it would come again: after a restart, and
 * on Android, which keeps the run alive, at a start by the app's icon.
 */
export const forgetLaunchLink = () => clearInitialURL();
