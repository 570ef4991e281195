import { useEffect, useEffectEvent } from 'react';

import { ModuleListItem } from '@/components/views/modules/cards/ModuleListItem';
import { CardRow } from '@/components/widgets/CardRow';
import { useWidgetData } from '@/components/widgets/useWidgetData';
import { WidgetBody } from '@/components/widgets/WidgetBody';
import { WidgetMessage } from '@/components/widgets/WidgetMessage';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import type { Navigator } from '@/core/navigateTo';
import { DashboardWidgetKeys } from '@/core/tables/dashboardWidgetKeys';
import { texts } from '@/language/texts';
import type { LearnerModule } from '@/models/module/LearnerModule';
import type { DashboardWidgetProps } from '@/navigation/slots';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { openTodoModule } from './openTodoModule';
import { type CustomTodo, TodoListApi } from './TodoListApi';
import { todoCardOptions, useTodoEvents } from './todoLists';
import { defaultSort } from './todoSort';

const PAGE_SIZE = 7;

interface Props {
  navigation: Navigator;
  customTodo: CustomTodo;
  logInfo?: DashboardWidgetProps['logInfo'];
  /** Told how many modules are pending in all. */
  onUpdateModuleCount: (count: number) => void;
}

/** The first pending modules of every type, side by side in a widget of home. */
export function TodoModuleRow({ navigation, customTodo, logInfo, onUpdateModuleCount }: Props) {
  const todo = useWidgetData((signal) => fetchFirstPage(customTodo, signal), {
    logInfo,
    query: customTodo,
    isEmpty: (page) => page.totalCount === 0 || page.pendingModules.length === 0,
  });
  useTodoEvents(todo);

  const report = useEffectEvent(onUpdateModuleCount);
  useEffect(() => {
    if (todo.data) report(todo.data.totalCount);
  }, [todo.data]);

  const open = useLatestCallback((module: LearnerModule) => openTodoModule(module, navigation));
  const emptyText = texts().module.emptyView.toDoListEmpty;

  return (
    <WidgetBody
      widgetKey={DashboardWidgetKeys.TODO}
      status={todo}
      whenEmpty={<WidgetMessage drawing={IllustrationNames.moduleEmptyVIEW} text={emptyText} />}
    >
      <CardRow
        data={todo.data?.pendingModules}
        keyExtractor={({ moduleId }) => String(moduleId)}
        renderItem={({ item }) => (
          <ModuleListItem rowData={item} onPress={open} fromDashboard {...todoCardOptions(item)} />
        )}
      />
    </WidgetBody>
  );
}

function fetchFirstPage(customTodo: CustomTodo, signal: AbortSignal) {
  const { sortBy, orderBy: order } = defaultSort();
  const query = { ...customTodo, limit: PAGE_SIZE, offset: 0, sortBy, order };
  return TodoListApi.fetchTodoListByModuleType(query, signal);
}
