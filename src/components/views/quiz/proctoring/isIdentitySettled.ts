import { QuizParticipantService } from '@/models/quiz/QuizParticipantService';

import { ApprovalStatus } from './ApprovalStatus';
import { ProctoringIdentityService } from './ProctoringIdentityService';

const { PENDING_CAPTURE, PENDING_VERIFICATION, REQUEST_UPDATE } = ApprovalStatus;
const UNSETTLED: unknown[] = [PENDING_CAPTURE, PENDING_VERIFICATION, REQUEST_UPDATE];

/** The face service knows the learner, and nothing about their photo is pending. What can't be checked isn't settled. */
export const isIdentitySettled = () =>
  Promise.all([
    QuizParticipantService.isFaceAvailableForThisUser(),
    ProctoringIdentityService.getFaceVerificationStatusForProctored(),
  ]).then(
    ([isFaceAvailable, { verificationStatus }]) => isFaceAvailable && !UNSETTLED.includes(verificationStatus),
    () => false,
  );
