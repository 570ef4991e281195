import { showFilterReset } from '@/components/filters/showFilterReset';
import { SortFilterBar } from '@/components/filters/SortFilterBar';
import { EvaluationHelper } from '@/models/evaluation/EvaluationHelper';

import type { SkillChoiceState } from './useSkillChoice';

/** The bar under the grid, with its sort box and its filter sheet. */
export const SkillChoiceBar = ({ choice, onSorted }: { choice: SkillChoiceState; onSorted?: () => void }) => (
  <SortFilterBar
    sort={{
      options: EvaluationHelper.sortOptionsKeysAlphabetOrder(),
      sortBy: choice.sortBy,
      renderArrowImage: false,
      onSelect: (key: string) => {
        choice.sort(key);
        onSorted?.();
      },
    }}
    filter={{
      categories: choice.groups,
      filterCount: choice.filterCount,
      onApply: choice.applyFilter,
      onReset: () => {
        choice.resetFilter();
        showFilterReset();
      },
    }}
  />
);
