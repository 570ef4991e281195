import { AppConfig } from '@/core/AppConfig';
import { texts } from '@/language/texts';

export const ForgotCredentialsTypes = { KNOW_USERNAME: 1, KNOW_EMAIL: 2 } as const;

export interface RecoveryOption {
  type: (typeof ForgotCredentialsTypes)[keyof typeof ForgotCredentialsTypes];
  text: string;
  /** The field's title. */
  label: string;
}

/** What this edition lets a user name their account by. */
export function recoveryOptions(): [RecoveryOption, ...RecoveryOption[]] {
  const { login } = texts();
  const { KNOW_USERNAME, KNOW_EMAIL } = ForgotCredentialsTypes;
  const byEmail = { type: KNOW_EMAIL, text: login.knowMyEmail, label: login.enterYourEmail };

  if (AppConfig.isGizonan())
    return [{ type: KNOW_USERNAME, text: login.enterYourMobileNumber, label: login.enterYourMobileNumber }];
  if (AppConfig.isLujuhox()) return [byEmail];
  return [{ type: KNOW_USERNAME, text: login.knowMyUserName, label: login.enterYourUsername }, byEmail];
}
