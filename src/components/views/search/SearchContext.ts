import { createContext } from 'react';

import type { AdditionalSearchFilter, NewSearchParam } from './content/searchServiceTypes';

export interface SearchInputs {
  searchText?: string;
  /** An empty text lists everything. */
  showAllModules?: boolean;
  /** Module cards name the activity that matched. */
  canShowActivityName?: boolean;
  canShowSkillName?: boolean;
  skillId?: number | string;

  // For the search service
  newSearchParam?: NewSearchParam;
  additionalNewSearchParam?: AdditionalSearchFilter;
  /** The filters of `newSearchParam` can't be taken back. */
  disabledSelectedFilter?: boolean;
}

/** What a screen that runs a search hands down to `SearchResultTabs`. */
export const SearchContext = createContext<SearchInputs>({});
