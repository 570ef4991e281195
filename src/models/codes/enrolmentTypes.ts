/** How the learner came to be enrolled: the `enrollmentType` of a module and of its audience entry. */
export const ModuleEnrollmentTypes = { PUSH: 1, SELF: 2, Manager: 3 } as const;

/** Beware: the server numbers these the other way round from `ModuleEnrollmentTypes`. */
export const EnrollmentTypes = { SELF: 1, PUSH: 2 } as const;

/** A participant's place in a classroom batch. */
export const ParticipantMode = { CONFIRMED: 1, WAITING: 2, NOTENROLLED: 3 } as const;

/** Why a manager's approval of a batch enrolment could not be asked for. */
export const ModuleEnrollmentErrorCode = {
  USER_EMAIL_UNAVAILABLE: 1,
  APPROVAL_MANAGER_EMAIL_UNAVAILABLE: 6,
} as const;

/** The state of an enrol button; COMPLETED means enrolled. */
export const EnrollmentStatus = {
  NOT_ENROLLED: 1,
  ENROLLING_ON_SERVER: 2,
  COMPLETED: 3,
  ENROLLING_TO_NEW_SKILL: 4,
} as const;
