import { AppConfig } from '@/core/AppConfig';
import type { Navigator } from '@/core/navigateTo';
import type { AppDispatch } from '@/core/state/storeHooks';
import { ModuleTypes } from '@/models/codes/moduleTypes';

import { signIn } from './authenticateUser';
import { getAuthUrl } from './getAuthUrl';
import { postPlain } from './post';
import { runAttempt } from './runAttempt';
import { SignInRefused } from './SignInRefused';

/** What the engine reads of a guest's registration. The server gets all of it. */
export interface Guest {
  dbPointer: string;
  moduleId: number | string;
  sessionId: number | string;
}

/** Registers somebody without an account for a live session, signs them in, and opens its module. */
export const proceedGuestLogin = (guest: Guest, navigation: Navigator) => async (dispatch: AppDispatch) => {
  await runAttempt(dispatch, navigation, async (attempt) => {
    const { signal } = attempt;
    await getAuthUrl({ clientIdentifier: guest.dbPointer }, signal);
    const url = AppConfig.getApiUrl('api/account/registerAndGetGuestUrl');
    const { guestUrl } = await postPlain<{ guestUrl?: string }>(url, guest, { signal });
    const stringParameter = AppConfig.getAuthToken(guestUrl ?? '');
    if (!stringParameter) throw new SignInRefused();

    const { sessionId, moduleId } = guest;
    const live = { sessionId, moduleId, moduleType: ModuleTypes.LIVE };
    return signIn(
      { stringParameter, uniqueID: Date.now(), referrer: '', isFromMobile: true, ...live },
      attempt,
    );
  });
};
