import { AppAlert } from '@/components/dialogs/AppAlert';
import { RequestError } from '@/core/http/RequestError';
import { ifInFront, navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { BuzzErrorTypes } from '@/models/codes/buzzCodes';

/** Tells that a post is gone or not for the user, and then leads home. False for any other failure. */
export function explainRefusal(error: unknown, navigation: Navigator): boolean {
  const code = error instanceof RequestError ? Number(error.answer.errorCode) : undefined;
  const { buzzUnavailable, restrictedBuzz } = texts().buzz;
  const alert = (message: string, onPositive: () => void) =>
    AppAlert.show({
      message,
      positiveText: texts().common.okayText,
      onPositive,
    });

  if (code === BuzzErrorTypes.NOT_AVAILABLE) {
    alert(buzzUnavailable, () => navigateTo(ifInFront(navigation), RouteNames.HOME_VIEW));
    return true;
  }
  if (code === BuzzErrorTypes.NOT_ACCESSIBLE) {
    alert(restrictedBuzz, () =>
      navigateTo(ifInFront(navigation), RouteNames.HOME_TAB_TRIGGER, { isFromRestrictedBuzzView: true }),
    );
    return true;
  }
  return false;
}
