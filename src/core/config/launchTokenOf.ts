import { editions } from './editions';
import { signInSwitches } from './signInSwitches';

/** The one launch property that can bring a token. */
const LAUNCH_PROPERTY = 'authTokenKey';

/** The sign-in token that the launching app handed over, where the edition expects one; else empty. */
export function launchTokenOf(handedOver: string | undefined) {
  if (!handedOver || signInSwitches.getAuthTokenKey() !== LAUNCH_PROPERTY) return '';
  // This edition's launcher sends the bare token, and the sign-in screen looks for it in a link.
  return editions.isDohefeProd() ? `zodozoderirivo://auth/${handedOver}` : handedOver;
}
