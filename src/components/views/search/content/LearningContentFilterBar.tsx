import { showFilterReset } from '@/components/filters/showFilterReset';
import { SortFilterBar } from '@/components/filters/SortFilterBar';

import { LearningContentLocalFilters } from './LearningContentLocalFilters';
import type { LearningContentState } from './learningContentState';
import type { FacetCategory } from './searchServiceTypes';

interface Props {
  state: LearningContentState;
  /** Off, only the bar goes: a sheet still has to fade out. */
  isShown: boolean;
  canClear: boolean;
  onSort: (key: string) => void;
  onApply: (categories: FacetCategory[]) => void;
}

const DATE_FACETS = ['published_on'];
const SHEET_CLOSING_MS = 350;

export function LearningContentFilterBar({ state, isShown, canClear, onSort, onApply }: Props) {
  function clearAll(categories: FacetCategory[]) {
    onApply(categories);
    setTimeout(showFilterReset, SHEET_CLOSING_MS);
  }

  return (
    <SortFilterBar
      isShown={isShown}
      sort={{
        options: LearningContentLocalFilters.getSortOptions(),
        sortBy: state.orderBy,
        onSelect: onSort,
      }}
      filter={{
        categories: state.filterCategories,
        filterCount: state.filterCount,
        unsortedOptions: DATE_FACETS,
        useMultilineForCheckbox: true,
        onApply,
        onReset: canClear ? clearAll : undefined,
      }}
    />
  );
}
