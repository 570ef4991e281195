import { AppConfig } from '@/core/AppConfig';
import { buildSettings } from '@/core/state/buildSettings';
import type { LoginDetails } from '@/core/state/loginDetails';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import { texts } from '@/language/texts';

export function getLoginErrorMessage(
  { failureCode, failureMessage }: Pick<LoginDetails, 'failureCode' | 'failureMessage'>,
  deviceUniqueId = '',
) {
  return (
    failureMessage ||
    CurrentLanguage.stringTemplateParser(textOf(failureCode), {
      appName: buildSettings.APP_NAME ?? '',
      deviceUniqueId,
    })
  );
}

function textOf(code: LoginDetails['failureCode']): string {
  const { alert } = texts().loginView;
  if (code === 'learneronly') return alert.loginRestricted;
  if (code === 401) return alert.loginErrorCode14;
  if (code === 1 && AppConfig.isWopicoCsr()) return alert.loginErrorCode1ForWopicocsr;
  // The server's own reasons are numbered 1 to 13, like their texts.
  if (code && code >= 1 && code <= 13) return alert[`loginErrorCode${code}` as keyof typeof alert];
  return alert.loginErrorCode15;
}
