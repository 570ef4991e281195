import { AppAlert } from '@/components/dialogs/AppAlert';
import { AppConfig } from '@/core/AppConfig';
import { LoginViewStates } from '@/core/state/loginDetails';
import { updateState } from '@/core/state/sessionActions';
import { RouteNames } from '@/core/tables/routeNames';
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
  const { dispatch, navigation, signal } = attempt;
  const user = request.refreshToken ? await resumeStoredSession(signal) : undefined;
  stopIfSuperseded(signal);

  if (user?.allowOffline()) {
    admit(user, dispatch);
    postponeTarget(request);
    showAlone(navigation, RouteNames.DRAWER_HOME_VIEW, { initialRouteName: RouteNames.OFFLINE_VIEW });
    return 'movedOn';
  }
  // The screen says so itself, and goes on with the network. An alert would still stand over home then.
  if (isRepeatable(request)) return offerAgain({ request, failure: 'offline' }, attempt);
  const { networkInfo, offlineMessage } = texts().common.alert;
  AppAlert.show({ title: networkInfo, message: offlineMessage });
  dispatch(updateState({ loginViewState: LoginViewStates.NORMAL }));
  return 'backAtForm';
}

async function resumeStoredSession(signal: AbortSignal) {
  const [addresses, answer] = await Promise.all([storedAuthUrl(), storedAuthResponse()]);
  stopIfSuperseded(signal);
  if (!addresses || !answer) return undefined;
  AppConfig.setApiUrl(addresses);
  const user = takeOver(answer);
  await resumeUserLanguage(answer);
  return user;
}
