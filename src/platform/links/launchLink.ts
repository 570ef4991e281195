import { clearInitialURL, getLinkingURL } from 'expo-linking';

import { isSignInReturn } from './isSignInReturn';

/** The link that opened the app, if one did. */
export async function getLaunchLink(): Promise<string | undefined> {
  const link = getLinkingURL();
  return link && !isSignInReturn(link) ? link : undefined;
}

/** For when the window closes. Android keeps the run alive, and would hand the link to a start by the app's icon. */
export const forgetLaunchLink = () => clearInitialURL();
