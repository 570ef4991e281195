/** The server's codes for the kinds of activity. */
export const ActivityTypes = {
  /** A document: pages converted from an office or PDF file. */
  DIGITAL_WHITEBOARD: 1,
  ASSIGNMENT: 2,
  QUIZ: 3,
  GROUPWORK: 4,
  DISCUSSION: 5,
  WEBLINK: 6,
  FLIPPED_CLASS: 7,
  VIDEO: 8,
  INTERACTIVE: 9,
  APP: 10,
  YOUTUBE_VIDEO: 11,
  FLASHCARD: 12,
  /** A quiz of the separate quiz service. */
  NEW_OBJECTIVE_QUIZ: 13,
} as const;

export type ActivityType = (typeof ActivityTypes)[keyof typeof ActivityTypes];
