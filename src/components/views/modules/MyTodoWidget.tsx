import { View } from 'react-native';

import { WidgetHeader } from '@/components/labels/WidgetHeader';
import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { EmptyView } from '@/components/lists/EmptyView';
import { useFetch } from '@/components/lists/useFetch';
import { useBusEvent } from '@/core/state/useBusEvent';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import { texts } from '@/language/texts';
import type { DashboardWidgetProps } from '@/navigation/slots';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { TodoCountTiles } from './TodoCountTiles';
import { fetchTodoCounts } from './todoService';

/** How many modules the learner still has to do. */
export function MyTodoWidget({ title }: DashboardWidgetProps) {
  const { data, loadingState, failure, reload } = useFetch(fetchTodoCounts, {
    isEmpty: (counts) => !counts?.totalCount,
  });
  useBusEvent('refreshTodo', reload);
  const fill = CurrentLanguage.stringTemplateParser;

  return (
    <View>
      <WidgetHeader
        title={title || fill(texts().drawer.moduleTitle)}
        count={data?.totalCount}
        showRightSideButton={false}
      />
      <DataFetchAndDisplayPattern
        loadingState={loadingState}
        failure={failure}
        onRetry={reload}
        showFetchingMessage={() => <TodoCountTiles />}
        showData={() => <TodoCountTiles counts={data} />}
        showEmptyData={() => (
          <EmptyView
            isSVG
            icon={IllustrationNames.moduleCompletedVIEW}
            width={72}
            height={72}
            text={fill(texts().module.emptyView.toDoListEmpty)}
          />
        )}
      />
    </View>
  );
}
