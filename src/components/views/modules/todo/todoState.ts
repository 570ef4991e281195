import { createContext, type Dispatch, use } from 'react';

import {
  type SelectedFilterSections,
  type TodoApplicableFilter,
  type TodoFilterCategory,
} from './todoFilters';
import type { ModuleTypeCounts } from './TodoListApi';
import { defaultSort, sortLabelOf } from './todoSort';
import { TodoListApi } from './TodoListApi';

/** What the tabs and the bar of one to-do screen share. A type without a count hasn't been counted yet. */
interface TodoState extends Partial<ModuleTypeCounts> {
  sortBy: string;
  sortByLabel: string;
  /** Anything but "asc" means descending. A sort without a direction has none. */
  orderBy?: string;
  filtersApplicable: TodoApplicableFilter[];
  /** With the learner's selection marked in their options. */
  filterCategories: TodoFilterCategory[];
  selectedFilterSections: SelectedFilterSections;
  selectedFiltersCount: number;
  searchText: string;
}

type Action<Type, Field extends keyof TodoState> = { type: Type; payload: Pick<TodoState, Field> };

type TodoAction =
  | Action<'CHANGE_SORT', 'sortBy' | 'orderBy' | 'sortByLabel'>
  | Action<'CHANGE_FILTER', 'selectedFilterSections' | 'selectedFiltersCount' | 'filterCategories'>
  | Action<'CHANGE_SEARCH_TEXT', 'searchText'>
  | Action<'SET_FILTERS_APPLICABLE', 'filtersApplicable'>
  | Action<'SET_MODULE_TYPE_COUNT', keyof ModuleTypeCounts>;

export function initialTodoState(): TodoState {
  const sort = defaultSort();
  return {
    ...sort,
    sortByLabel: sortLabelOf(sort.sortBy),
    filtersApplicable: [],
    filterCategories: [],
    selectedFilterSections: {},
    selectedFiltersCount: 0,
    searchText: '',
  };
}

export function todoReducer(state: TodoState, { type, payload }: TodoAction): TodoState {
  if (type !== 'SET_FILTERS_APPLICABLE') return { ...state, ...payload };
  return {
    ...state,
    ...payload,
    filterCategories: TodoListApi.getFilterCategories(payload.filtersApplicable),
  };
}

export const TodoContext = createContext<{ state?: TodoState; dispatch?: Dispatch<TodoAction> }>({});

/** For the parts of a `TodoTabsScreen`. */
export function useTodoScreen() {
  const { state, dispatch } = use(TodoContext);
  if (!state || !dispatch) throw new Error('Only a TodoTabsScreen has a state to share.');
  return { state, dispatch };
}
