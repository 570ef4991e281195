import { EventBus } from '@/core/state/EventBus';
import { texts } from '@/language/texts';
import type { BrowserResult, BrowserSettings } from '@/platform/links/BrowserSettings';
import { closeInAppBrowser, isInAppBrowserAvailable, openInAppBrowser } from '@/platform/links/inAppBrowser';
import { openLink } from '@/platform/links/openLink';

import { AppAlert } from '@/components/dialogs/AppAlert';
import { commonHeaderBackgroundColor, commonHeaderTintColor } from '@/components/styles/CommonStyles';
import { hasWebScheme } from '@/components/text/splitAtLinks';

const defaultSettings: BrowserSettings = {
  dismissButtonStyle: 'done',
  preferredBarTintColor: commonHeaderBackgroundColor,
  preferredControlTintColor: commonHeaderTintColor,
  readerMode: false,
  modalPresentationStyle: 'overFullScreen',
  enableBarCollapsing: false,
  showTitle: true,
  toolbarColor: commonHeaderBackgroundColor,
  secondaryToolbarColor: commonHeaderTintColor,
  enableUrlBarHiding: true,
  enableDefaultShare: true,
};

/**
 * Opens an http or https page inside the app, in the header's colours; a failure ends in an alert.
 * A device without an in-app browser gets the address itself, and `onClose` is then never called.
 */
async function openUrl(
  url: string,
  options: Partial<BrowserSettings> = {},
  onClose?: (result: BrowserResult) => void,
) {
  const result = await showPage(url.trim(), { ...defaultSettings, ...options }).catch(showFailure);
  if (result) onClose?.(result);
}

async function showPage(url: string, settings: BrowserSettings) {
  if (hasWebScheme(url)) {
    if (await isInAppBrowserAvailable()) {
      // What a notification or a link opens would lie beneath the page.
      const stop = EventBus.bind('ledBack', closeInAppBrowser);
      return openInAppBrowser(url, settings).finally(stop);
    }
    if (await openLink(url)) return undefined;
  }
  throw new Error(texts().common.alert.cannotOpenLink);
}

function showFailure(error: Partial<Error> | undefined) {
  AppAlert.show({ message: error?.message || texts().common.alert.cannotOpenLink });
  return undefined;
}

export const InAppBrowser = { openUrl };
