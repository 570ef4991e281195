import type { AuthResponse } from '@/core/user/AuthResponse';
import { OtpAuthHelper } from '@/core/user/OtpAuthHelper';
import { texts } from '@/language/texts';

const OtpErrorCodes = {
  MOBILE_NUMBER_NOT_CONFIGURED: 1001,
  ACCOUNT_DISABLED: 1002,
  OTP_LIMIT_EXCEED: 1003,
} as const;

export function otpConfigOf({ availableAdditionalAuthSteps }: AuthResponse) {
  const config = OtpAuthHelper.getOtpAdditionalConfig(availableAdditionalAuthSteps);
  return {
    isNumericOnly: config.isNumericOnly ?? true,
    otpLength: config.otpLength || 4,
    resendOtpIntervalSecs: config.resendOtpIntervalSecs ?? 30,
    allowedRetryCount: config.allowedRetryCount ?? 3,
    allowedResendCount: config.allowedResendCount ?? 3,
  };
}

export function sendErrorText(errorStatusCode = 0) {
  const { login, common } = texts();
  const known: Record<number, string | undefined> = {
    [OtpErrorCodes.MOBILE_NUMBER_NOT_CONFIGURED]: login.mobileNumberNotConfigured,
    [OtpErrorCodes.ACCOUNT_DISABLED]: login.yourAccountIsDisabled,
    [OtpErrorCodes.OTP_LIMIT_EXCEED]: login.otpLimitExceed,
  };
  return known[errorStatusCode] ?? common.alert.somethingWentWrong;
}

/** English in every language. */
export const limitText = (kind: 'retry' | 'resend') =>
  `You’ve reached the maximum ${kind} attempts. Please try again`;
