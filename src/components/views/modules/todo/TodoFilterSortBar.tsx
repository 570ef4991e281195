import { useRef } from 'react';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { AppTwoLevelFilters } from '@/components/filters/AppTwoLevelFilters';
import { FilterBar } from '@/components/filters/FilterBar';
import { SortOptionsModal } from '@/components/filters/SortOptionsModal';
import { SORT_ORDER_TYPES } from '@/models/codes/sortKeys';

import { selectionOf, type TodoFilterCategory } from './todoFilters';
import { getSortOptions, sortLabelOf } from './todoSort';
import { useTodoScreen } from './todoState';

/** The bar under the tabs, with its sort box and its filter sheet. */
export function TodoFilterSortBar() {
  const { state, dispatch } = useTodoScreen();
  const sortBox = useRef<ModalHandle>(null);
  const filterSheet = useRef<ModalHandle>(null);

  const sort = (sortBy: string, orderBy?: string) =>
    dispatch({ type: 'CHANGE_SORT', payload: { sortBy, orderBy, sortByLabel: sortLabelOf(sortBy) } });

  function filter(categories: TodoFilterCategory[]) {
    filterSheet.current?.close();
    dispatch({ type: 'CHANGE_FILTER', payload: selectionOf(categories) });
  }

  return (
    <>
      <FilterBar
        sortBy={state.sortByLabel}
        filterCount={state.selectedFiltersCount}
        onPressSortButton={() => sortBox.current?.open()}
        onPressFilterButton={() => filterSheet.current?.open()}
      />
      <SortOptionsModal
        ref={sortBox}
        options={getSortOptions()}
        sortBy={state.sortBy}
        orderBy={directionOf(state.orderBy)}
        onSelect={sort}
      />
      <AppTwoLevelFilters
        forwardedRef={filterSheet}
        categories={state.filterCategories}
        filterCount={state.selectedFiltersCount}
        isClearAllEnabled={false}
        onApply={filter}
        onCancel={() => filterSheet.current?.close()}
      />
    </>
  );
}

/** An organisation's default is written "Desc". */
function directionOf(orderBy?: string) {
  const { ASCENDING, DESCENDING } = SORT_ORDER_TYPES;
  if (!orderBy) return undefined;
  return orderBy.toLowerCase() === ASCENDING ? ASCENDING : DESCENDING;
}
