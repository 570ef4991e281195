/** Where the learner is in a quiz. The first three are also the server's participant status. */
export const QuizViewMode = {
  NOT_STARTED: 0,
  ANSWERING: 1,
  SUBMITTED: 2,
  SUBMISSION_CONFIRMATION: 3,
  VIEWING: 4,
  TIMEUP_NOTIFICATION: 5,
  PROCTORED: 10,
} as const;

export type QuizViewMode = (typeof QuizViewMode)[keyof typeof QuizViewMode];
