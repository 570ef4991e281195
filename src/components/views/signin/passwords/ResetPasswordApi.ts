import { AppConfig } from '@/core/AppConfig';
import { requestJson } from '@/core/http/requestJson';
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

/** The server takes a welcome reference as it stood in the link, and a reset reference decoded. */
export const ResetPasswordApi = {
  validateWelcomeLink: (authRef: string) =>
    postAPICall<{ isValid?: boolean }>(AccountApiPaths.VALIDATE_WELCOME_EMAIL_LINK, { authRef }),

  validateResetReference: (authRef: string) =>
    postAPICall<{ errorResponse?: string | null }>(AccountApiPaths.VALIDATE_PASSWORD_RESET_LINK, {
      stringParameter: decodeReference(authRef),
    }),

  setFirstPassword: (authRef: string, newPassword: string) =>
    postAPICall<FirstPasswordAnswer>(AccountApiPaths.RESET_PASSWORD_FOR_THE_FIRST_TIME, {
      authRef,
      uniqueID: Date.now(),
      newPassword,
    }),

  /** Resolves with whether the password was changed: an empty answer, `false` and `null` say no. */
  async resetPassword(authRef: string, password: string) {
    const body = { userInfo: decodeReference(authRef), password };
    return Boolean(await postAPICall(AccountApiPaths.RESET_PASSWORD, body));
  },
};
