import { useMemo } from 'react';

import type { FilterCategory } from '@/components/filters/FilterCategory';
import { selectedOptions } from '@/components/filters/filterSelection';
import { ModuleFilterHelper } from '@/components/filters/ModuleFilterHelper';
import { SortFilterBar } from '@/components/filters/SortFilterBar';
import { useLanguage } from '@/language/useLanguage';
import { FilterEnrolledStatus } from '@/models/codes/batchCodes';

interface Props {
  /** The key of the sort in force. */
  selectedSortOption: number;
  onSort: (key: number) => void;
  /** One of `FilterEnrolledStatus`. */
  selectedFilterOption: number;
  onFilterApply: (value: number) => void;
}

/** Sorts the batches by date, and narrows them to the learner's own or to those that are open. */
export function BatchFilterSheet({ selectedSortOption, onSort, selectedFilterOption, onFilterApply }: Props) {
  const language = useLanguage();
  // The sheet starts anew whenever its categories change.
  const categories = useMemo(
    () => categoriesWith(selectedFilterOption),
    // eslint-disable-next-line react-hooks/exhaustive-deps -- The labels follow the language.
    [selectedFilterOption, language],
  );

  function apply(chosen: FilterCategory[]) {
    const value = chosen[0] && selectedOptions(chosen[0]).at(-1)?.value;
    const filter = typeof value === 'number' ? value : FilterEnrolledStatus.ALL;
    if (filter !== selectedFilterOption) onFilterApply(filter);
  }

  return (
    <SortFilterBar
      sort={{
        options: ModuleFilterHelper.getBatchSortOptions(),
        sortBy: selectedSortOption,
        renderArrowImage: false,
        onSelect: onSort,
      }}
      filter={{
        categories,
        filterCount: Number(selectedFilterOption !== FilterEnrolledStatus.ALL),
        onApply: apply,
        onReset: apply,
      }}
    />
  );
}

const categoriesWith = (filter: number) =>
  ModuleFilterHelper.getBatchFilterOptions().map((category) => ({
    ...category,
    options: category.options.map((option) => ({ ...option, isSelected: option.value === filter })),
  }));
