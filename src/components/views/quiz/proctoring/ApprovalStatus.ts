/** Where the photo stands by which proctored quizzes recognise a learner. */
export const ApprovalStatus = {
  PENDING_CAPTURE: 1,
  PENDING_VERIFICATION: 2,
  APPROVED: 3,
  REJECTED: 4,
  REQUEST_UPDATE: 5,
} as const;

export type ApprovalStatus = (typeof ApprovalStatus)[keyof typeof ApprovalStatus];
