import type { ReactElement, ReactNode } from 'react';
import { View } from 'react-native';

import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { EmptyView } from '@/components/lists/EmptyView';
import { PagedList } from '@/components/lists/PagedList';
import type { FetchStatus } from '@/components/lists/useLoader';
import { PlaceholderViewKeys } from '@/components/skeletons/PlaceholderViewKeys';
import { WidgetPlaceholder } from '@/components/skeletons/WidgetPlaceholder';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';

interface Props<Row> {
  fetched: FetchStatus;
  rows: Row[];
  keyOf: (row: Row) => number;
  renderItem: (row: Row) => ReactElement;
  showEmptyData?: () => ReactNode;
}

export const JourneyReportList = <Row,>({ fetched, rows, showEmptyData, ...list }: Props<Row>) => (
  <DataFetchAndDisplayPattern
    loadingState={fetched.loadingState}
    failure={fetched.failure}
    onRetry={fetched.restart}
    showFetchingMessage={() => (
      <WidgetPlaceholder
        widgetKey={PlaceholderViewKeys.MY_PEOPLE_ANALYTICS}
        horizontal={false}
        numberOfItems={4}
      />
    )}
    showEmptyData={showEmptyData}
    showData={() => (
      <PagedList
        {...list}
        data={rows}
        keyboardDismissMode="interactive"
        ItemSeparatorComponent={Gap}
        // A search that finds nothing.
        ListEmptyComponent={<EmptyView />}
        contentContainerStyle={styles.list}
      />
    )}
  />
);

const Gap = () => <View style={styles.gap} />;

const styles = AppStyleSheet.create({
  list: { paddingVertical: 18, paddingHorizontal: 16 },
  gap: { height: 18 },
});
