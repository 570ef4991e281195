/** What an uploaded file belongs to, in the server's numbers. */
export const FileContextTypes = {
  ACTIVITY: 1,
  BUZZ: 2,
  ASSIGNMENT_QUESTION: 3,
  ASSIGNMENT_RESPONSE: 4,
  BUZZ_COMMENT_ATTACHMENT: 5,
  ASSIGNMENT_ATTACHMENT: 6,
  FILE_ATTACHMENT: 14,
  CHAT_ATTACHMENT: 17,
  OJT_QUESTION_REFERENCE: 18,
  OJT_RESPONSE_PROOF: 19,
  OJT_PROOF: 20,
  EVALUATION_RESPONSE_ATTACHMENT: 22,
} as const;

export type FileContextType = (typeof FileContextTypes)[keyof typeof FileContextTypes];
