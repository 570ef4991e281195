import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import type { Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import type { AuthenticatedUser } from '@/core/user/AuthenticatedUser';
import type { SignInRequest } from '@/core/user/SignInRequest';
import { doDeepLinking, startSessionServices } from '@/models/links/DeepLinking';
import { navigateToDeeplyLinkedScreen } from '@/models/module/ModuleNavigation';

import { hasDone } from './firstRunMarks';
import { RefreshTokenStore } from './storedSession';
import { showAlone } from './showAlone';

const GUEST_STATUS = 4;

type Open = (navigation: Navigator) => void;

/** How the first screen of a session is opened. Only the first gate that the organisation has switched on counts. */
export async function firstScreenOf(user: AuthenticatedUser, request: SignInRequest): Promise<Open> {
  const { isReviewVersion, providerSessionId } = request;

  if (ApplicationConfiguration.canShowOTPView && !isReviewVersion) {
    if (!(await isNumberVerified(user)))
      return (navigation) =>
        showAlone(navigation, RouteNames.OTP_VERIFICATION_VIEW, { authenticatedUser: user });
    if (providerSessionId || !(await hasStoppedAtTerms(user))) return goHome;
    return (navigation) => showAlone(navigation, RouteNames.TERMS_AND_CONDITIONS);
  }
  if (ApplicationConfiguration.canShowPasswordChangeView && user.userStatus !== GUEST_STATUS)
    return (await hasDone('keyPassword', user)) ? goHome : openFirstPasswordSheet;

  if (ApplicationConfiguration.canShowTermsAndConditions && !isReviewVersion && !providerSessionId) {
    if (await areTermsDue(user))
      return (navigation) => showAlone(navigation, RouteNames.TERMS_AND_CONDITIONS, { request });
  } else if (ApplicationConfiguration.canShowIntroScreen && !(await hasDone('keyUserIntro', user))) {
    return (navigation) => showAlone(navigation, RouteNames.INTRO_SCREEN);
  }
  return (navigation) => doDeepLinking(request, navigation);
}

async function isNumberVerified(user: AuthenticatedUser) {
  if (AppConfig.isRupaler() && (await RefreshTokenStore.getRefreshToken())) return true;
  return hasDone('keyOtp', user);
}

/** The terms follow the check of the number. Closing the app between the two is no way round them. */
const hasStoppedAtTerms = async (user: AuthenticatedUser) =>
  ApplicationConfiguration.canShowTermsAndConditions &&
  (await hasDone('keyOtp', user)) &&
  !(await hasDone('keyTermsAndConditions', user));

export async function areTermsDue(user: AuthenticatedUser) {
  if (!ApplicationConfiguration.canShowTermsAndConditions) return false;
  return (
    ApplicationConfiguration.canShowTermsAndConditionsAlways ||
    !(await hasDone('keyTermsAndConditions', user))
  );
}

const goHome: Open = (navigation) => doDeepLinking(undefined, navigation);

/** Starts chat and live sessions, and opens the profile with its password sheet. */
export function openFirstPasswordSheet(navigation: Navigator) {
  startSessionServices();
  navigateToDeeplyLinkedScreen(navigation, RouteNames.MY_PROFILE_VIEW, { isInitialPasswordReDirect: true });
}
