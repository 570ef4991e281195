import { useMemo, useReducer } from 'react';
import { View } from 'react-native';

import { CommonStyles } from '@/components/styles/CommonStyles';
import type { Navigator } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import { useHeader } from '@/navigation/useHeader';

import { TodoFilterSortBar } from './TodoFilterSortBar';
import type { CustomTodo } from './TodoListApi';
import { initialTodoState, TodoContext, todoReducer } from './todoState';
import { TodoTabs } from './TodoTabs';

interface Props {
  navigation: Navigator;
  customTodo: CustomTodo;
}

/** All pending modules by type, to be searched, filtered and sorted. */
export function TodoTabsScreen({ navigation, customTodo }: Props) {
  const [state, dispatch] = useReducer(todoReducer, undefined, initialTodoState);
  const shared = useMemo(() => ({ state, dispatch }), [state]);
  const search = (searchText: string) => dispatch({ type: 'CHANGE_SEARCH_TEXT', payload: { searchText } });

  // Only some hosts have a header with a search field.
  useHeader<'MaxedSingleWidgetView'>({
    enableSearch: true,
    searchText: state.searchText,
    placeholderText: texts().module.searchModule,
    onSubmit: search,
    clearSearch: () => search(''),
  });

  return (
    <TodoContext value={shared}>
      <View testID="todo-tabs" style={[CommonStyles.flex, CommonStyles.bgColor]}>
        <TodoTabs navigation={navigation} customTodo={customTodo} />
        {state.filterCategories.length > 0 && <TodoFilterSortBar />}
      </View>
    </TodoContext>
  );
}
