import { AppAlert } from '@/components/dialogs/AppAlert';
import { showNotice } from '@/components/notice/showNotice';
import { AppConfig } from '@/core/AppConfig';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

/** Says that the post is out, and leads to it in whichever form of the feed's tab the user has. */
export function offerToShowPost(navigation: Navigator) {
  const { common, buzz } = texts();
  const { BUZZ_TAB_TRIGGER, MULTI_TYPE_BUZZ_TAB_TRIGGER } = RouteNames;
  const tabs: readonly string[] = AppConfig.getUserScreenTabs();
  const tab = tabs.includes(MULTI_TYPE_BUZZ_TAB_TRIGGER) ? MULTI_TYPE_BUZZ_TAB_TRIGGER : BUZZ_TAB_TRIGGER;
  const message = buzz.alert.buzzPostCreated;
  const show = () => navigateTo(navigation, tab, { canScrollToTop: true });

  if (PlatformUtils.isiOS())
    AppAlert.show({
      title: common.alert.confirmationText,
      message,
      positiveText: common.showText,
      onPositive: show,
      negativeText: common.ignoreText,
    });
  else showNotice({ text: message, color: 'SUCCESS', action: { text: common.showText, onPress: show } });
}
