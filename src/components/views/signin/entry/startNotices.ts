import { AppAlert } from '@/components/dialogs/AppAlert';
import { AppConfig } from '@/core/AppConfig';
import { buildSettings } from '@/core/state/buildSettings';
import { exitApp } from '@/platform/app/exitApp';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { openLink } from '@/platform/links/openLink';

import type { LoginScreen } from './useLoginScreen';

export function offerStoreUpdate() {
  AppAlert.show({
    title: 'Info',
    message: 'New version of this app is available. Please update.',
    positiveText: 'Update',
    onPositive: () => void openLink(storePage() ?? ''),
  });
}

function storePage() {
  if (PlatformUtils.isiOS() || AppConfig.isTajules()) return buildSettings.APPSTORE_URL;
  if (AppConfig.isNecifox()) return buildSettings.DOWNLOAD_PAGE_URL;
  return `https://play.google.com/store/apps/details?id=${buildSettings.APP_ID}`;
}

export function sendToHostApp(
  { message, leavesApp }: { message: string; leavesApp?: boolean },
  { navigation, isGone }: LoginScreen,
) {
  AppAlert.show({
    title: 'Info',
    message,
    positiveText: 'Ok',
    onPositive() {
      // The other app has let them in meanwhile.
      if (isGone()) return;
      if (navigation.canGoBack()) navigation.goBack();
      if (leavesApp) exitApp();
    },
  });
}
