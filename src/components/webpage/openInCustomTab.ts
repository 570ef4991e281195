import { showNotice } from '@/components/notice/showNotice';
import { hasWebScheme } from '@/components/text/splitAtLinks';
import { texts } from '@/language/texts';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { openLink } from '@/platform/links/openLink';

import { InAppBrowser } from './InAppBrowser';

/** In a browser tab inside the app on Android, in the system's browser on iOS. */
export async function openInCustomTab(url: string) {
  if (PlatformUtils.isAndroid()) return InAppBrowser.openUrl(url);
  const wasTaken = hasWebScheme(url) && (await openLink(url));
  if (!wasTaken) showNotice({ text: texts().common.alert.cannotOpenLink, color: 'ALERT' });
}

/** For `takesWindow`, where a link would replace what people have begun in the page, with no way back to it. */
export function openBeside(url: string) {
  void openInCustomTab(url);
  return true;
}
