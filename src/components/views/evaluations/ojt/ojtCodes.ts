/** SHOW_ALL is no status, but the choice of all. */
export const OjtStatus = {
  SHOW_ALL: 'SHOW_ALL',
  NOT_STARTED: 'NOT_STARTED',
  IN_PROGRESS: 'IN_PROGRESS',
  OBSERVATION: 'OBSERVATION',
  CONCLUDED: 'CONCLUDED',
  READY_REATTEMPT: 'READY_REATTEMPT',
  AWAIT_REATTEMPT: 'AWAIT_REATTEMPT',
  COMPLETED: 'COMPLETED',
} as const;
export type OjtStatus = (typeof OjtStatus)[keyof typeof OjtStatus];

/** The code that opens a session, and the one that ends it. */
export const OjtVerificationCodeType = { START: 'START', CONCLUDE: 'CONCLUDE' } as const;
export type OjtVerificationCodeType = keyof typeof OjtVerificationCodeType;

export const OjtVerificationCodeAction = { GENERATE: 'GENERATE', VERIFY: 'VERIFY' } as const;
export type OjtVerificationCodeAction = keyof typeof OjtVerificationCodeAction;

/** The service's word on a code that was asked for or checked. */
export const OjtVerificationCodeStatus = {
  GENERATED: 'Generated',
  VERIFIED: 'Verified',
  EXPIRED: 'Expired',
  INVALID: 'Invalid',
  ERROR: 'Error',
  /** A code of the other type can still be used. */
  OTHER_TYPE_ALIVE: 'OtherTypeAlive',
} as const;
