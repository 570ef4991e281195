/** What can happen to a journey's list of further skills. */
export const ExploreMoreSkillsActions = {
  UPDATE_MORE_SKILLS: 'updateMoreSkills',
  CHANGE_PROGRAM_CATEGORY: 'changeProgramCategory',
  SORT_BY: 'sortBy',
  SUBMIT_SEARCH: 'submitSearch',
  CLEAR_SEARCH: 'clearSearch',
} as const;
