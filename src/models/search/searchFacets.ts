/** What another screen may have the search screen filter on. */
export const SearchFacetFields = {
  /** The content provider's name, in lower case. */
  PROVIDER: 'provider_name.keyword',
  /** "cs-" and the skill's id. */
  SKILL_ID: 'skill_ids',
} as const;

interface SearchFilterParameter {
  fieldName: string;
  /** The field's name again. What was chosen stands in `options`. */
  value: string;
  options: { value: string; isSelected: boolean }[];
}

const MODAL_PAUSE_MS = 500;

export const SearchViewUtils = {
  /** The filters with which the search screen opens when one option is already chosen. */
  createFilterParameter: (fieldName: string, value: string): SearchFilterParameter[] => [
    { fieldName, value: fieldName, options: [{ value, isSelected: true }] },
  ],

  initials: (text: string, max?: number) =>
    text
      .split(/\s/)
      // By code point, so that an emoji isn't cut in half.
      .flatMap((word) => [...word].slice(0, 1))
      .slice(0, max)
      .join('')
      .toUpperCase(),

  /** Gives one dialogue the time to close before the action opens the next. */
  toggleModalWithTimeout(action: () => void) {
    setTimeout(action, MODAL_PAUSE_MS);
  },
};
