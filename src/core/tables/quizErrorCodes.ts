/** The `errorCode` of a refused submission. */
export const QUIZ_ERROR_CODES = { EXHAUSTED_ATTEMPTS: 'FEQ_Quiz_001' } as const;
