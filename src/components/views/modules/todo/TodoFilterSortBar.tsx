import { SortFilterBar } from '@/components/filters/SortFilterBar';
import { SORT_ORDER_TYPES } from '@/models/codes/sortKeys';

import { selectionOf } from './todoFilters';
import { sortLabelOf } from './todoSort';
import { useTodoScreen } from './todoState';
import { TodoListApi } from './TodoListApi';

/** The bar under the tabs, with its sort box and its filter sheet. */
export function TodoFilterSortBar() {
  const { state, dispatch } = useTodoScreen();

  return (
    <SortFilterBar
      sort={{
        options: TodoListApi.getSortOptions(),
        sortBy: state.sortBy,
        orderBy: directionOf(state.orderBy),
        onSelect: (sortBy, orderBy) =>
          dispatch({ type: 'CHANGE_SORT', payload: { sortBy, orderBy, sortByLabel: sortLabelOf(sortBy) } }),
      }}
      sortLabel={state.sortByLabel}
      filter={{
        categories: state.filterCategories,
        filterCount: state.selectedFiltersCount,
        onApply: (categories) => dispatch({ type: 'CHANGE_FILTER', payload: selectionOf(categories) }),
      }}
    />
  );
}

/** An organisation's default is written "Desc". */
function directionOf(orderBy?: string) {
  const { ASCENDING, DESCENDING } = SORT_ORDER_TYPES;
  if (!orderBy) return undefined;
  return orderBy.toLowerCase() === ASCENDING ? ASCENDING : DESCENDING;
}
