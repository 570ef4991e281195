/** Where an activity sits in a classroom module. */
export const ActivityMappingTypes = {
  NORMAL: 0,
  PRE_MODULE: 1,
  TRAINING_MATERIAL: 2,
  POST_MODULE: 3,
  LIVE: 4,
} as const;
