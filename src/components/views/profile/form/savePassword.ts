import { AppConfig } from '@/core/AppConfig';
import { parseObject } from '@/core/base/json';
import { RequestError, requestText } from '@/core/http/requestJson';
import { LocalStorage } from '@/core/storage/LocalStorage';
import { texts } from '@/language/texts';

import type { Passwords } from './passwordRules';

/** The password broke a rule of the organisation. */
const EXPECTATION_FAILED = 417;

/** Gives what to tell the user when the password stays as it was, else nothing. */
export async function savePassword({ oldPassword, confirmPassword }: Passwords): Promise<string | undefined> {
  const { KEY, IV } = AppConfig.EncryptionConstants;
  const isEncrypted = AppConfig.isEncryptionEnabled();
  const seal = (text: string) => (isEncrypted ? LocalStorage.getEncryptedValue(KEY, IV, text) : text);
  const body = {
    UserId: AppConfig.getAppUser()?.userId,
    password: seal(confirmPassword),
    oldPassword: seal(oldPassword),
    ...(isEncrypted && { authType: AppConfig.AuthManager.LOGIN_WITH_ENCRYPTION }),
  };

  try {
    const url = AppConfig.getApiUrl('api/user/updatePassword');
    const answer = await requestText(url, { method: 'POST', body });
    return answer === 'false' ? texts().profile.alert.currentPasswordError : undefined;
  } catch (error) {
    return refusalText(error) ?? texts().common.alert.somethingWentWrong;
  }
}

function refusalText(error: unknown) {
  if (!(error instanceof RequestError) || error.status !== EXPECTATION_FAILED) return;
  const body = parseObject<{ message?: string | null }>(error.responseText);
  return body && (body.message ?? '');
}
