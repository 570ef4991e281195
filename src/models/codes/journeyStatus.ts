/** Where a journey stands in its approval. */
export const JourneyStatus = {
  DRAFT: 1,
  SUBMITTED: 2,
  APPROVED: 3,
  REJECTED: 4,
  STARTED: 5,
  COMPLETED: 6,
  RESUBMITTED: 7,
  REOPENED: 8,
} as const;

/** The learner's progress in a journey. */
export const JourneyCompletionStatus = { NOT_STARTED: 1, IN_PROGRESS: 2, COMPLETED: 3 } as const;

/** How the learner came to a journey; also how a module that is opened from one is enrolled in. */
export const JourneyEnrollmentType = { NOT_ENROLLED: 0, PUSH: 1, SELF_ENROLLABLE: 2 } as const;
