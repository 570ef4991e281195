import { objectsIn } from '@/core/base/json';
import { AuthStepType } from '@/core/tables/signInCodes';

import type { AdditionalAuthStep, AuthResponse, OtpStepConfig } from './AuthResponse';

const otpStepIn = (steps?: AdditionalAuthStep[] | null) =>
  objectsIn(steps).find(({ authStepType }) => authStepType === AuthStepType.OTP);

export const OtpAuthHelper = {
  /** Whether the answer asks for a one-time password before anything else. */
  isOtpAuthAvailable: (answer?: Partial<AuthResponse> | null) =>
    !!answer?.intermediateToken && !!otpStepIn(answer.availableAdditionalAuthSteps),

  getOtpAdditionalConfig: (steps?: AdditionalAuthStep[] | null): OtpStepConfig =>
    otpStepIn(steps)?.additionalConfig ?? {},
};
