/** The measures that the rows of a journey's path share. A row may grow beyond its height, never shrink below. */
export const JourneyLayoutConstants = {
  /** The upper part of an item's card, and the lower one by its progress. */
  MODULE_FIRST_ROW_HEIGHT: 95,
  STANDARD_JOURNEY_MODULE_FIRST_ROW_HEIGHT: 115,
  MODULE_SECOND_ROW_HEIGHT: 92,
  STANDARD_JOURNEY_MODULE_SECOND_ROW_HEIGHT: 54,
  MODULE_SECOND_ROW_HEIGHT_IN_PROGRESS: 53,
  MODULE_SECOND_ROW_HEIGHT_NOT_STARTED: 40,
  MODULE_ROW_MARGIN_TOP_FIRST_ITEM: 14,
  MODULE_ROW_MARGIN_TOP_NOT_FIRST_ITEM: 22,

  SKILL_ROW_HEIGHT: 120,
  CERTIFICATE_ROW_HEIGHT: 150,
  CERTIFICATE_MARGIN: 30,
  SKILL_DROPLET_SIZE: 120,
  SKILL_DROPLET_ROTATE: 45,
  STACK_ITEM_HEIGHT: 59,
  NUMBER_OF_ITEMS_IN_GROUP: 4,
  SKILL_EXPLORE_SVG_HEIGHT: 208,
  EXPLORE_MORE_SKILL_ITEM_HEIGHT: 125,
  EXPLORE_MORE_SKILL_ITEM_SEPARATOR: 16,

  /** From the line to a row. */
  LEFT_LINE_MARGIN_END: 20,
  LEFT_LINE_WIDTH: 2,

  /** An evaluation's title, and what stands below it. */
  FEEDBACK_FIRST_ROW_HEIGHT: 65,
  FEEDBACK_SECOND_ROW_HEIGHT: 36,
  /** The day on which a step of a journey by date opens. */
  DATE_ITEM_HEIGHT: 32,
} as const;
