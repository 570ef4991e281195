import { InAppBrowser } from '@/components/webpage/InAppBrowser';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { openLink } from '@/platform/links/openLink';

const SECURE_SCHEME = /^https:\/\//i;

/** Opens an http or https address in a tab of the browser; on iOS in Chrome, where that is installed. */
export async function openOutside(url: string) {
  if (!PlatformUtils.isiOS()) return InAppBrowser.openUrl(url);
  const isInChrome =
    SECURE_SCHEME.test(url) && (await openLink(url.replace(SECURE_SCHEME, 'googlechromes://')));
  if (!isInChrome) await openLink(url);
}
