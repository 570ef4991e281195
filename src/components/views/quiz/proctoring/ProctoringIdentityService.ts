import { AppConfig } from '@/core/AppConfig';
import { RequestError, requestJson } from '@/core/http/requestJson';

import type { ApprovalStatus } from './ApprovalStatus';

export interface IdentityVerification {
  verificationStatus?: ApprovalStatus | null;
  /** Why the photo was rejected. */
  reason?: string | null;
  imageUrl?: string | null;
}

async function getFaceVerificationStatusForProctored() {
  const path = `proctoredquizzes/identityverifications/${AppConfig.getAppUser()?.userId}`;
  const url = AppConfig.getMicroServiceUrl(AppConfig.MicroServiceTypes.QUIZ, path);
  const verification = await requestJson<IdentityVerification | null>(url);
  if (!verification) throw new RequestError('empty');
  return verification;
}

/** The learner's registered photo. */
export const ProctoringIdentityService = { getFaceVerificationStatusForProctored };
