import { AppConfig } from '@/core/AppConfig';
import { RequestError, requestJson } from '@/core/http/requestJson';
import { AccountApiPaths } from '@/core/tables/accountApiPaths';

interface FirstPasswordAnswer {
  authResult?: boolean;
  authenticatedUser?: { userName?: string };
}

const postAPICall = <Answer>(path: string, body: object) =>
  requestJson<Answer | null | undefined>(AppConfig.getApiUrl(path), { method: 'POST', body });

/** A link that was cut off may not decode. The server then says what is wrong with it. */
export function decodeReference(authRef: string) {
  try {
    return decodeURIComponent(authRef);
  } catch {
    return authRef;
  }
}

/**
 * The server takes a welcome reference as it stood in the link, and a reset reference decoded. It may say with a good
 * status that it has set no password: that is a refusal too.
 */
export const ResetPasswordApi = {
  validateWelcomeLink: (authRef: string) =>
    postAPICall<{ isValid?: boolean }>(AccountApiPaths.VALIDATE_WELCOME_EMAIL_LINK, { authRef }),

  validateResetReference: (authRef: string) =>
    postAPICall<{ errorResponse?: string | null }>(AccountApiPaths.VALIDATE_PASSWORD_RESET_LINK, {
      stringParameter: decodeReference(authRef),
    }),

  async setFirstPassword(authRef: string, newPassword: string) {
    const body = { authRef, uniqueID: Date.now(), newPassword };
    const path = AccountApiPaths.RESET_PASSWORD_FOR_THE_FIRST_TIME;
    const answer = await postAPICall<FirstPasswordAnswer>(path, body);
    if (!answer?.authResult) throw new RequestError('refused');
    return answer;
  },

  async resetPassword(authRef: string, password: string) {
    const body = { userInfo: decodeReference(authRef), password };
    if (!(await postAPICall(AccountApiPaths.RESET_PASSWORD, body))) throw new RequestError('refused');
  },
};
