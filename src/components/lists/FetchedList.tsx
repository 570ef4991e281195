import { ScrollView } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';

import { AppRefreshControl } from './AppRefreshControl';
import { DataFetchAndDisplayPattern, type StateViews } from './DataFetchAndDisplayPattern';
import { EmptyView } from './EmptyView';
import { PagedList, type PagedListProps } from './PagedList';
import type { PagedItems } from './usePagedList';

type FromList = 'data' | 'keyOf' | 'nextPage' | 'onEndReached';

interface Props<Item> extends StateViews, Omit<PagedListProps<Item>, FromList> {
  list: PagedItems<Item>;
}

/** What `usePagedList` brings, in all its states: waiting, empty, failed, offline, and the rows. */
export function FetchedList<Item>({
  list,
  onRefresh = list.reload,
  showFetchingMessage,
  showEmptyData = () => <EmptyView />,
  showFailedMessage,
  showOfflineNotAvailableMessage,
  ...listProps
}: Props<Item>) {
  return (
    <DataFetchAndDisplayPattern
      loadingState={list.loadingState}
      failure={list.failure}
      onRetry={list.reload}
      showFetchingMessage={showFetchingMessage}
      showFailedMessage={showFailedMessage}
      showOfflineNotAvailableMessage={showOfflineNotAvailableMessage}
      showEmptyData={() => (
        <ScrollView
          contentContainerStyle={styles.emptyPage}
          keyboardShouldPersistTaps="handled"
          refreshControl={<AppRefreshControl onRefresh={onRefresh} />}
        >
          {showEmptyData()}
        </ScrollView>
      )}
      showData={() => (
        <PagedList
          {...listProps}
          data={list.items}
          keyOf={list.keyOf}
          nextPage={list.nextPage}
          onEndReached={list.loadMore}
          onRefresh={onRefresh}
        />
      )}
    />
  );
}

const styles = AppStyleSheet.create({
  emptyPage: { flexGrow: 1 },
});
