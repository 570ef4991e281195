import { randomUUID } from 'node:crypto';

import { inDays } from './dates';
import type { User } from './users';

const OTP_STEP = 1;

export const otpConfig = {
  isNumericOnly: true,
  otpLength: 4,
  resendOtpIntervalSecs: 30,
  allowedRetryCount: 3,
  allowedResendCount: 3,
};

/** The sandbox sends no text messages: its code is always the same, and good once it has been "sent". */
export const oneTimePassword = (length = otpConfig.otpLength) => '24681357'.slice(0, length);

/** For one user, of all kinds together. */
export const DAILY_CODE_LIMIT = 10;

/** A sign-in or a recovery that has steps left. Its intermediate token opens nothing but those. */
export interface PendingSignIn {
  intermediateToken: string;
  user: User;
  owesCode: boolean;
  owesPassword: boolean;
  /** It ends with the new password, and never in a session. */
  isRecovery?: boolean;
  codesSent: number;
  wrongCodes: number;
  expiresOn: string;
}

export function beginSteps(
  pendingSignIns: PendingSignIn[],
  steps: Pick<PendingSignIn, 'user' | 'owesCode' | 'owesPassword' | 'isRecovery'>,
) {
  const intermediateToken = `intermediate-${randomUUID()}`;
  pendingSignIns.push({ ...steps, intermediateToken, codesSent: 0, wrongCodes: 0, expiresOn: inDays(1) });
  return {
    intermediateToken,
    availableAdditionalAuthSteps: steps.owesCode
      ? [{ authStepType: OTP_STEP, additionalConfig: otpConfig }]
      : [],
  };
}
