import type { ReactElement } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';

import { AppRefreshControl } from './AppRefreshControl';
import { DataFetchAndDisplayPattern, type StateViews } from './DataFetchAndDisplayPattern';
import { EmptyView } from './EmptyView';
import { LoadingState } from './LoadingState';
import { PagedList, type PagedListProps } from './PagedList';
import type { PagedItems } from './usePagedList';

type FromList = 'data' | 'keyOf' | 'nextPage' | 'onEndReached' | 'ListEmptyComponent';

interface Props<Item> extends StateViews, Omit<PagedListProps<Item>, FromList> {
  list: PagedItems<Item>;
  /** Stays in every state, and keeps the focus. An element: a component made in place would start anew. */
  ListHeaderComponent?: ReactElement | null;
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
  const { loadingState } = list;
  const hasRows = loadingState === LoadingState.FETCHED_AND_AVAILABLE;
  const stateView = (
    <DataFetchAndDisplayPattern
      loadingState={loadingState}
      failure={list.failure}
      onRetry={list.reload}
      showFetchingMessage={showFetchingMessage}
      showEmptyData={showEmptyData}
      showFailedMessage={showFailedMessage}
      showOfflineNotAvailableMessage={showOfflineNotAvailableMessage}
      showData={() => null}
    />
  );

  if (hasRows || listProps.ListHeaderComponent) {
    const contentStyle = StyleSheet.flatten(listProps.contentContainerStyle);
    const isWaiting = loadingState === LoadingState.FETCHING;
    return (
      <PagedList
        {...listProps}
        data={list.items}
        keyOf={list.keyOf}
        nextPage={list.nextPage}
        onEndReached={list.loadMore}
        onRefresh={onRefresh}
        contentContainerStyle={[contentStyle, !hasRows && styles.fill]}
        ListFooterComponent={hasRows ? listProps.ListFooterComponent : null}
        ListEmptyComponent={
          <View style={[styles.fill, isWaiting && styles.waiting, edgeToEdge(contentStyle)]}>
            {stateView}
          </View>
        }
      />
    );
  }

  if (loadingState !== LoadingState.FETCHED_BUT_EMPTY) return stateView;
  return (
    <ScrollView
      contentContainerStyle={styles.fill}
      keyboardShouldPersistTaps="handled"
      refreshControl={<AppRefreshControl onRefresh={onRefresh} />}
    >
      {stateView}
    </ScrollView>
  );
}

/** Takes back the list's side padding: skeletons and empty views bring their own. */
function edgeToEdge({ padding = 0, paddingHorizontal = padding }: ViewStyle = {}) {
  return typeof paddingHorizontal === 'number' && { marginHorizontal: -paddingHorizontal };
}

const styles = AppStyleSheet.create({
  fill: { flexGrow: 1 },
  // A long skeleton is cut off, or it would keep the list scrolled and the new rows would begin out of sight.
  waiting: { height: 0, minHeight: 200, overflow: 'hidden' },
});
