/** How a journey is put together: chosen by people, or by the app as the learner goes. */
export const JourneyTypes = { STANDARD: 1, ADAPTIVE: 2 } as const;

/** When a journey's items open: together, or one after another as its flow says. */
export const JourneyAssignmentTypes = { ALL_AT_ONCE: 1, AS_I_LEARN: 2 } as const;

/** In any order, in the given order, or each on its day. */
export const JourneyAssignmentFlows = { FLEXIBLE: 1, RIGID: 2, DRIP: 3 } as const;

/** Beware: among modules, 4 is a classroom and 5 an artifact. */
export const LearningItemType = { MODULE: 1, ARTIFACTS: 2, COACHING: 3, EVALUATION: 4, OJT: 5 } as const;

export const JourneyFilterOptions = { JOURNEY_STATUS: 'journeyStatus', DURATION: 'duration' } as const;
export const JourneyFilterValues = { JOURNEY_STATUS: 1, DURATION: 2 } as const;
