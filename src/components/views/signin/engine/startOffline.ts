import { AppAlert } from '@/components/dialogs/AppAlert';
import { showFailure } from '@/components/lists/showFailure';
import { AppConfig } from '@/core/AppConfig';
import { distrustNetwork } from '@/core/connection';
import { obstacleIn } from '@/core/offline/obstacleIn';
import { OfflineStore } from '@/core/OfflineStore';
import { LoginViewStates } from '@/core/state/loginDetails';
import { checkConnection, updateState } from '@/core/state/sessionActions';
import { RouteNames } from '@/core/tables/routeNames';
import type { AuthenticatedUser } from '@/core/user/AuthenticatedUser';
import type { SignInRequest } from '@/core/user/SignInRequest';
import { resumeUserLanguage } from '@/language/changeLanguage';
import { texts } from '@/language/texts';

import {
  type Attempt,
  isRepeatable,
  offerAgain,
  type Outcome,
  postponeTarget,
  stopIfSuperseded,
} from './runAttempt';
import { showAlone } from './showAlone';
import { storedAuthResponse, storedAuthUrl } from './storedSession';
import { admit, takeOver } from './takeOver';

/** Nobody can check a typed password or a link now: only a session that was never left goes on. */
export async function startOffline(request: SignInRequest, attempt: Attempt): Promise<Outcome> {
  const user = await resumeStoredSession(request, attempt);
  if (user) return openDownloads(user, request, attempt);
  // The screen says so itself, and goes on with the network. An alert would still stand over home then.
  if (isRepeatable(request)) return offerAgain({ request, failure: 'offline' }, attempt);
  const { networkInfo, offlineMessage } = texts().common.alert;
  AppAlert.show({ title: networkInfo, message: offlineMessage });
  attempt.dispatch(updateState({ loginViewState: LoginViewStates.NORMAL }));
  return 'backAtForm';
}

/**
 * On a Wi-Fi without a line the phone says that it is connected: whoever has downloaded something for that gets it. To
 * anybody else the sign-in screen says what is wrong, and offers to try again.
 */
export async function startUnanswered(
  error: unknown,
  request: SignInRequest,
  attempt: Attempt,
): Promise<Outcome> {
  if (attempt.signal.aborted || obstacleIn(error) !== 'nobodyThere') throw error;
  const user = await resumeStoredSession(request, attempt);
  if (!user) throw error;
  const downloads = await OfflineStore.retrieveModuleDataForUser(user.userName).catch(() => []);
  stopIfSuperseded(attempt.signal);
  if (!downloads.length) throw error;

  attempt.dispatch(checkConnection(false));
  distrustNetwork();
  void showFailure(error);
  return openDownloads(user, request, attempt);
}

function openDownloads(
  user: AuthenticatedUser,
  request: SignInRequest,
  { dispatch, navigation }: Attempt,
): Outcome {
  admit(user, dispatch);
  postponeTarget(request);
  showAlone(navigation, RouteNames.DRAWER_HOME_VIEW, { initialRouteName: RouteNames.OFFLINE_VIEW });
  return 'movedOn';
}

/** Gives the user, if they may work offline. */
async function resumeStoredSession({ refreshToken }: SignInRequest, { signal }: Attempt) {
  if (!refreshToken) return undefined;
  const [addresses, answer] = await Promise.all([storedAuthUrl(), storedAuthResponse()]);
  stopIfSuperseded(signal);
  if (!addresses || !answer) return undefined;
  AppConfig.setApiUrl(addresses);
  const user = takeOver(answer);
  await resumeUserLanguage(answer);
  stopIfSuperseded(signal);
  return user.allowOffline() ? user : undefined;
}
