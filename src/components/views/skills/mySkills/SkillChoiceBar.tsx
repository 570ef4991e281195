import { useRef } from 'react';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { AppTwoLevelFilters } from '@/components/filters/AppTwoLevelFilters';
import { FilterBar } from '@/components/filters/FilterBar';
import { SortOptionsModal } from '@/components/filters/SortOptionsModal';
import { showFilterReset } from '@/components/views/skills/showFilterReset';
import { EvaluationHelper } from '@/models/evaluation/EvaluationHelper';

import type { SkillChoiceState } from './useSkillChoice';

/** The bar under the grid, with its sort box and its filter sheet. */
export function SkillChoiceBar({ choice, onSorted }: { choice: SkillChoiceState; onSorted: () => void }) {
  const sortBox = useRef<ModalHandle>(null);
  const filterSheet = useRef<ModalHandle>(null);
  const options = EvaluationHelper.sortOptionsKeysAlphabetOrder();
  const closeSheet = () => filterSheet.current?.close();

  return (
    <>
      <FilterBar
        sortBy={options.find(({ key }) => key === choice.sortBy)?.display}
        filterCount={choice.filterCount}
        showFilter={choice.groups.length > 0}
        onPressSortButton={() => sortBox.current?.open()}
        onPressFilterButton={() => filterSheet.current?.open()}
      />
      <SortOptionsModal<string>
        ref={sortBox}
        options={options}
        sortBy={choice.sortBy}
        renderArrowImage={false}
        onSelect={(key) => {
          choice.sort(key);
          onSorted();
        }}
      />
      <AppTwoLevelFilters
        forwardedRef={filterSheet}
        categories={choice.groups}
        filterCount={choice.filterCount}
        onApply={(groups) => {
          choice.applyFilter(groups);
          closeSheet();
        }}
        onReset={() => {
          choice.resetFilter();
          closeSheet();
          showFilterReset();
        }}
        onCancel={closeSheet}
      />
    </>
  );
}
