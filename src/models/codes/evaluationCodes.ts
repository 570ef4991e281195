/** What a user is asked to answer or review. */
export const EvaluationTypes = {
  MODULE_FEEDBACK: 1,
  /** `EvaluationCategory` says whose. */
  FEEDBACK_360_DEGREE: 2,
  /** A survey that stands alone. */
  GENERAL_FEEDBACK: 3,
  JOURNEY_FEEDBACK: 4,
  OJT_EVALUATION: 5,
  /** The learner's own requests. */
  APPROVAL_LEARNER: 6,
  /** The requests that the user must approve. */
  APPROVAL_APPROVER: 7,
} as const;

export const EvaluationCategory = { SELF: 1, PEER: 2, REPORTEE: 3, MANAGER: 4 } as const;

/** In on-the-job training: the user trains others, or is trained. */
export const OjtRole = { CONDUCT: 'CONDUCT', TAKE: 'TAKE' } as const;
