import { RequestError } from '@/core/http/RequestError';
import { texts } from '@/language/texts';

const PasswordResetErrorCodes = {
  /** The new password is the organisation's default password. */
  FEQ_PASSWORD_RESET_001: 'FEQ_PasswordReset_001',
} as const;

/** The server names what is wrong with a link by these words. */
const LINK_FAULTS = [
  ['Invalid Link', 'invalidLinkMessage'],
  ['Link Expired', 'expiredMessage'],
  ['Link already consumed', 'alreadyUsedMessage'],
] as const;

export const somethingIsBroken = () => texts().common.emptyView.somethingIsBroken;

function getWelcomeEmailErrorMessage(message?: string) {
  const [, key] = LINK_FAULTS.find(([words]) => words === message) ?? [];
  return key ? texts().login[key] : somethingIsBroken();
}

const bodyOf = (error: unknown) => (error instanceof RequestError ? error.answer : {});

function codeText({ errorCode, message }: RequestError['answer']) {
  if (errorCode === PasswordResetErrorCodes.FEQ_PASSWORD_RESET_001)
    return texts().passwordReset.passwordReset001;
  // Only beside an empty code is the server's message meant for the user.
  if (errorCode === '' && message) return message;
  return texts().loginView.alert.loginErrorCode15;
}

/** For a reference that could not be validated. */
export function linkErrorText(error: unknown) {
  const body = bodyOf(error);
  return body.errorCode ? codeText(body) : getWelcomeEmailErrorMessage(body.message);
}

/** For a password that was not taken, or a sign-in that could not be finalised after it. */
export function submitErrorText(error: unknown) {
  const body = bodyOf(error);
  return body.errorCode || body.message ? codeText(body) : somethingIsBroken();
}
