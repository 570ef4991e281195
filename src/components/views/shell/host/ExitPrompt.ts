import { NavigationContainerRefContext, type NavigationState } from '@react-navigation/native';
import { use } from 'react';

import { AppAlert } from '@/components/dialogs/AppAlert';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { exitApp } from '@/platform/app/exitApp';
import { useBack } from '@/platform/back/useBack';

/**
 * Asks before "back" leaves the app: on every tab, and on a screen with none below it.
 * It stands before the screens, so that their own handlers are the newer ones and hear the button first.
 */
export function ExitPrompt() {
  const container = use(NavigationContainerRefContext);

  useBack(() => {
    if (container?.canGoBack() && !isOnTabs(container.getRootState())) return false;
    const { common, drawer } = texts();
    AppAlert.show({
      title: common.confirmationText,
      message: drawer.exitAlertMessage,
      positiveText: common.yesText,
      onPositive: exitApp,
      negativeText: common.noText,
      isCancelable: true,
    });
    return true;
  });
  return null;
}

function isOnTabs(state: NavigationState | undefined): boolean {
  const route = state?.routes[state.index];
  return !!route && (route.name === RouteNames.HOME_VIEW || isOnTabs(route.state as NavigationState));
}
