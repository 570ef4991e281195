import { InAppBrowser } from '@/components/webpage/InAppBrowser';
import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import type { MoreOption } from '@/core/settings/settingTypes';
import { RouteNames } from '@/core/tables/routeNames';
import type { AuthenticatedUser } from '@/core/user/AuthenticatedUser';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

import type { MenuEntry } from './MenuEntry';
import { openOutside } from './openOutside';

/** The links that the organisation has added to this user's menu. */
export function moreOptions(user: AuthenticatedUser, navigation: Navigator): MenuEntry[] {
  if (!ApplicationConfiguration.moreOptionsMenuNeeded) return [];

  return ApplicationConfiguration.moreOptionsMenuValue
    .filter((option) => linkOf(option) && isMeantFor(user, option))
    .map((option, index) => {
      const label = option[`text-${CurrentLanguage.languageKey}`] || option.text;

      function onPress() {
        const url = option.applyStandardParams ? withStandardParams(linkOf(option), user) : linkOf(option);
        if (option.canOpenInWebView)
          navigateTo(navigation, RouteNames.CUSTOM_WEB_URL_WITH_PARAMS_VIEW, { url, title: label });
        else if (option.openInIFrame) void InAppBrowser.openUrl(url);
        else void openOutside(url);
      }
      // Nothing keeps an organisation from giving two links the same id.
      return { key: `${option.optionId}-${index}`, label, onPress, glyph: 'weblinks' };
    });
}

const linkOf = ({ iosUrl, androidUrl }: MoreOption) =>
  (PlatformUtils.isiOS() ? iosUrl : androidUrl)?.trim() ?? '';

const isMeantFor = (user: AuthenticatedUser, { applicableContexts }: MoreOption) =>
  !applicableContexts?.length || user.allowedContexts.some((context) => applicableContexts.includes(context));

/** Fills the first "{0}" to "{3}". */
const withStandardParams = (link: string, user: AuthenticatedUser) =>
  [user.userId, user.userName, AppConfig.dbPointer, AppConfig.retrieveUserToken()].reduce<string>(
    (filled, value, index) => filled.replace(`{${index}}`, () => encodeURIComponent(value ?? '')),
    link,
  );
