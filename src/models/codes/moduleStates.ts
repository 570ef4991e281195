/** Publication. The server's 3 means reopened of a module, and completed of a classroom batch. */
export const ModuleStates = { DRAFT: 1, PUBLISHED: 2, REOPENED: 3, REPUBLISHED: 4, COMPLETED: 3 } as const;

/** A learner's progress in a module. */
export const ModuleStatus = {
  NOT_STARTED: 1,
  STARTED_BUT_NOT_COMPLETED: 2,
  COMPLETED: 3,
  LOCKED: 4,
} as const;

/** Why the server won't open a module for the learner. */
export const accessabilityErrorCodes = {
  NOT_ENROLLED: 1,
  NOT_ACCESSIBLE: 2,
  PRE_REQUISITES_PENDING: 3,
  WAIT_LISTED_ENROLLMENT: 4,
  OVER_DUE_ERROR: 5,
} as const;

/** Of a live module. A classroom's attendance is numbered otherwise: 0 present, 1 absent. */
export const LiveModuleAttendanceStatus = { ATTENDED: 1, ABSENT: 2, UNKNOWN: 3 } as const;
