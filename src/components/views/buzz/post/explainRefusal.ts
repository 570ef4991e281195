import { AppAlert } from '@/components/dialogs/AppAlert';
import { RequestError } from '@/core/http/RequestError';
import { goBack, ifInFront, navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { BuzzErrorTypes } from '@/models/codes/buzzCodes';

interface Screen {
  navigation: Navigator;
  /** It was opened over whatever the user was in the middle of. */
  isFromNotification?: boolean;
}

/** Tells that a post is gone or not for the user, and then leads home or back. False for any other failure. */
export function explainRefusal(error: unknown, { navigation, isFromNotification }: Screen): boolean {
  const code = error instanceof RequestError ? Number(error.answer.errorCode) : undefined;
  const { buzzUnavailable, restrictedBuzz } = texts().buzz;
  const screen = ifInFront(navigation);
  const alert = (message: string, goHome: () => void) =>
    AppAlert.show({
      message,
      positiveText: texts().common.okayText,
      onPositive: isFromNotification ? () => goBack(screen) : goHome,
    });

  if (code === BuzzErrorTypes.NOT_AVAILABLE) {
    alert(buzzUnavailable, () => navigateTo(screen, RouteNames.HOME_VIEW));
    return true;
  }
  if (code === BuzzErrorTypes.NOT_ACCESSIBLE) {
    alert(restrictedBuzz, () =>
      navigateTo(screen, RouteNames.HOME_TAB_TRIGGER, { isFromRestrictedBuzzView: true }),
    );
    return true;
  }
  return false;
}
