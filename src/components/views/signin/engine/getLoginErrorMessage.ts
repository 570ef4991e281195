import { AppConfig } from '@/core/AppConfig';
import { buildSettings } from '@/core/state/buildSettings';
import type { LoginDetails } from '@/core/state/loginDetails';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';

import { FailureCodes } from './SignInRefused';

export function getLoginErrorMessage(
  { failureCode, failureMessage }: Pick<LoginDetails, 'failureCode' | 'failureMessage'>,
  deviceUniqueId = '',
) {
  return (
    failureMessage ||
    stringTemplateParser(textOf(failureCode), {
      appName: buildSettings.APP_NAME ?? '',
      deviceUniqueId,
    })
  );
}

function textOf(code: LoginDetails['failureCode']): string {
  const { alert } = texts().loginView;
  if (code === FailureCodes.LEARNER_ONLY) return alert.loginRestricted;
  if (code === FailureCodes.SESSION_TIMED_OUT) return alert.loginErrorCode14;
  if (code === FailureCodes.EXTERNAL_SESSION_EXPIRED) {
    if (AppConfig.isTajulesABLearning()) return alert.loginErrorCode16ForTajules;
    return AppConfig.isDohefeProd() ? alert.loginErrorCode16ForDohefe : alert.loginErrorCode16;
  }
  if (code === FailureCodes.NO_MATCH && AppConfig.isWopicoCsr()) return alert.loginErrorCode1ForWopicocsr;
  // The server's own reasons are numbered 1 to 13, like their texts.
  if (code && code >= 1 && code <= 13) return alert[`loginErrorCode${code}` as keyof typeof alert];
  return alert.loginErrorCode15;
}
