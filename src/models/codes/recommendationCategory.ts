/** Why something is recommended. UDF: the profile fields that the organisation has defined. */
export const RecommendationCategory = {
  BASED_ON_YOUR_SEARCH: 1,
  BASED_ON_YOUR_LIKES: 2,
  BASED_ON_UDF: 3,
  BASED_ON_SKILLS: 4,
  BASED_ON_NEWLY_ADDED_TO_SKILLS: 5,
  BASED_ON_MANAGER_LIKES: 6,
  BASED_ON_SIMILAR_INTERESTS: 7,
  BASED_ON_YOUR_SKILL_GAP: 8,
} as const;
