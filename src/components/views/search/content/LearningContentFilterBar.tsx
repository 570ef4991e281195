import { useRef } from 'react';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { AppTwoLevelFilters } from '@/components/filters/AppTwoLevelFilters';
import { FilterBar } from '@/components/filters/FilterBar';
import { SortOptionsModal } from '@/components/filters/SortOptionsModal';
import { showNotice } from '@/components/notice/showNotice';
import { texts } from '@/language/texts';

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
  const sortBox = useRef<ModalHandle>(null);
  const sheet = useRef<ModalHandle>(null);
  const sortOptions = LearningContentLocalFilters.getSortOptions();

  function apply(categories: FacetCategory[]) {
    sheet.current?.close();
    onApply(categories);
  }

  function clearAll(categories: FacetCategory[]) {
    apply(categories);
    setTimeout(
      () => showNotice({ text: texts().filter.filterResetText, duration: 'short' }),
      SHEET_CLOSING_MS,
    );
  }

  return (
    <>
      {isShown && (
        <FilterBar
          sortBy={sortOptions.find(({ key }) => key === state.orderBy)?.display}
          filterCount={state.filterCount}
          onPressSortButton={() => sortBox.current?.open()}
          onPressFilterButton={() => sheet.current?.open()}
        />
      )}
      <SortOptionsModal ref={sortBox} options={sortOptions} sortBy={state.orderBy} onSelect={onSort} />
      <AppTwoLevelFilters
        forwardedRef={sheet}
        categories={state.filterCategories}
        filterCount={state.filterCount}
        unsortedOptions={DATE_FACETS}
        useMultilineForCheckbox
        isClearAllEnabled={canClear}
        onApply={apply}
        onReset={clearAll}
        onCancel={() => sheet.current?.close()}
      />
    </>
  );
}
